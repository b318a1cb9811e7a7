namespace Game;

/// <summary>A country on the map.</summary>
public abstract class CourseIconViewBase : Component
{
    [Wired] Image iconSprite = null!;
    [Wired] CustomButton courseIconButton = null!;
    [Wired] Text countryText = null!;

    /// <summary>Places and fills the icon.</summary>
    public void SetCountry(CountryMaster country)
    {
        Node.Position = new(country.MapPositionX, country.MapPositionY);
        countryText.Value = NameOf(country);
        courseIconButton.OnClick(() => Above<CourseMapMain>()!.Choose(country.CountryId));
        DataUpdate(country);
    }

    /// <summary>Without a picture the icon shows none.</summary>
    public void SetIconSprite(Sprite? sprite) => iconSprite.Sprite = sprite;

    protected virtual string NameOf(CountryMaster country) => string.Format(StringDefine.CourseMap.COURSE_SELECT_COUNTRY_NAME, country.Name);

    protected abstract void DataUpdate(CountryMaster country);
}
