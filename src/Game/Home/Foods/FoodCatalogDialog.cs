namespace Game;

/// <summary>Every food that can be won, also those that the player has never held.</summary>
public sealed class FoodCatalogDialog : DialogBase
{
    [Wired] FoodCatalogItemScrollerController scrollViewController = null!;
    [Wired] DropDown filterDropdown = null!;

    /// <summary>The countries of the filter's entries, after the one for all.</summary>
    int[] countries = [];

    public static Task Ask() => DialogManager.Instance.ShowDialog<FoodCatalogDialog>("Home/Prefabs/Dialog/FoodCatalogDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        var masters = DatabaseManager.Instance;
        countries =
        [
            .. (UserDataCache.Instance.UserData.SuFood ?? [])
                .Select(held => masters.FoodMasterTable.TryFindByFoodId(held.FoodId, out var food) ? food.CountryId : 0).Distinct()
                .Where(id => masters.CountryMasterTable.TryFindByCountryId(id, out _)),
        ];
        filterDropdown.Options = [StringDefine.Home.DIALOG_FOOD_CATALOG_FILTER_NAME_ALL, .. countries.Select(id => masters.CountryMasterTable.FindByCountryId(id).Name ?? "")];
        filterDropdown.AddSounds();
        filterDropdown.Changed.Subscribe(index => scrollViewController.ReLoadFilter(index == 0 ? null : countries[index - 1])).AddTo(this);
        scrollViewController.Initialize();
    }
}
