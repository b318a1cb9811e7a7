namespace Game;

/// <summary>The foods that a dish takes, beside those that are there.</summary>
public sealed class NeedFoodsDialog : DialogBase, ITutorialAction
{
    /// <summary>Foods stand two in a row.</summary>
    const int Columns = 2;

    [Wired] Image dishImage = null!;
    [Wired] Text dishNameText = null!;
    [Wired] Text dishCountText = null!;
    [Wired] NeedFood[] needFoods = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(CookOrder dish) => DialogManager.Instance.ShowDialog<NeedFoodsDialog>("Restaurant/Prefabs/Dialog/NeedFoodsDialog", dialog => dialog.SetData(dish));

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "Close" ? [Find<Node>("closeButton")!] : null;

    protected override void OnCreate()
    {
        base.OnCreate();
        this.AskForCommand();
    }

    void SetData(CookOrder dish)
    {
        imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_COOKING_PATH, dish.CookingId), dishImage);
        dishNameText.Value = DatabaseManager.Instance.CookingMasterTable.TryFindByCookingId(dish.CookingId, out var row) ? row.Name ?? "" : "";
        dishCountText.Value = UtilFormat.ToQuantityString(dish.Count);
        var recipe = DatabaseManager.Instance.CookingRecipeMasterTable.FindRangeByCookingId(dish.CookingId).ToArray();
        for (var i = 0; i < needFoods.Length; i++)
            if (i < recipe.Length) needFoods[i].SetData(recipe[i].FoodId, recipe[i].Quantity * dish.Count, imageLoader);
            else needFoods[i].SetEmpty();
        // Rows without any food only make the dialog longer.
        for (var i = (recipe.Length + Columns - 1) / Columns * Columns; i < needFoods.Length; i++) needFoods[i].Node.Visible = false;
    }
}
