namespace Game;

/// <summary>The base of dialogs whose ribbon has the colour of a country.</summary>
public abstract class CountryDialogBase : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] CostumeIcon? costumeIcon = null;

    public void SetTitle(string text) => dialogTitle.SetTitleText(text);

    public void SetTitleBgColor(Color color) => dialogTitle.SetTitleBgColor(color);

    /// <summary>Shows whom the dialog is about, in what he wears in that country.</summary>
    public void SetIconData(int characterId, int countryId, CostumeType role, ImageLoader imageLoader)
    {
        if (DatabaseManager.Instance.CharacterMasterTable.TryFindByCharacterId(characterId, out var person))
            costumeIcon?.SetIconData(person, countryId, role, imageLoader);
    }

    /// <summary>An unknown country changes nothing.</summary>
    public void SetCountryId(int countryId)
    {
        if (DatabaseManager.Instance.CountryMasterTable.TryFindByCountryId(countryId, out var country))
            SetTitleBgColor(Util.GetColor(country.MainColor));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        dialogTitle.SetTitleTextColor(Util.GetColor(ScreenDefine.TEXT_COLOR_WHITE));
    }
}
