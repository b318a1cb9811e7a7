/*
 * Lists country icons and marks the chosen one. A tap goes up to the presenter, which changes the
 * model and calls SetCountries again, and that moves the frame.
 */
namespace Game;

/// <summary>The countries in which the player has a restaurant; the chosen one has a frame.</summary>
public sealed class CostumeChangeCountryScrollerController : ScrollerControllerBase<CostumeChangeCountryListView>
{
    readonly ImageLoader imageLoader = new();
    IReadOnlyList<int> countries = [];
    int selected;

    public void SetCountries(IReadOnlyList<int> list, int selectedCountryId)
    {
        (countries, selected) = (list, selectedCountryId);
        // The fields are set before this call, because the cell count and the cell contents are
        // both read from them.
        Initialize();
    }

    protected override int GetNumberOfCells() => countries.Count;

    protected override void SetData(CostumeChangeCountryListView view, int dataIndex) =>
        view.SetData(countries[dataIndex], countries[dataIndex] == selected, imageLoader);
}

/// <summary>A country.</summary>
public sealed class CostumeChangeCountryListView : ListRow
{
    [Wired] Image itemImage = null!;
    [Wired] Node frameObject = null!;
    [Wired] CustomButton selectButton = null!;

    int countryId;

    public void SetData(int countryId, bool isSelected, ImageLoader imageLoader)
    {
        this.countryId = countryId;
        frameObject.Visible = isSelected;
        imageLoader.LoadCountryIcon(countryId, itemImage);
    }

    /// <summary>
    /// The id is read at the tap, so a row that has been given another country selects that one.
    /// </summary>
    protected override void OnCreate() => selectButton.OnClick(() => Above<CostumeChangePresenter>()!.SelectCountry(countryId));
}
