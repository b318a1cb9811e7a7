namespace Game;

/// <summary>A country on the map, with its name on a sign in its colour.</summary>
public abstract class CourseIconViewBase : Component
{
    [Wired] Image iconSprite = null!;
    [Wired] CustomButton courseIconButton = null!;
    [Wired] Row countryPlate = null!;
    [Wired] Text countryText = null!;

    /// <summary>Places and fills the icon.</summary>
    public void SetCountry(CountryMaster country)
    {
        Node.Position = new(country.MapPositionX, country.MapPositionY);
        countryPlate.Color = Util.GetColor(country.MainColor);
        countryText.Value = string.Format(StringDefine.CourseMap.SELECT_COUNTRY_NAME, country.Name);
        courseIconButton.OnClick(() => Above<CourseMapMain>()!.Choose(country.CountryId));
        DataUpdate(country);
    }

    /// <summary>Without a picture the icon shows none.</summary>
    public void SetIconSprite(Sprite? sprite) => iconSprite.Sprite = sprite;

    protected abstract void DataUpdate(CountryMaster country);
}
