/*
 * Draws the people list and the wardrobe, and offers the player's taps as observables instead of
 * acting on them. It keeps no model: the caller passes the people or the model to the Show methods
 * and calls them again after a change. The two panels exclude each other, and IsWardrobe tells
 * which one is open.
 */
namespace Game;

/// <summary>The people who have costumes, and the wardrobe of one of them.</summary>
public sealed class CostumeChangeView : Component
{
    [Wired] Text sceneTitleText = null!;
    [Wired] Node characterSelectPanel = null!;
    [Wired] Node costumeSelectPanel = null!;
    [Wired] Node characterSelectZero = null!;
    [Wired] Node costumeListZero = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] CostumeChangeCharacterSelectScrollerController characterSelectScrollerController = null!;
    [Wired] CostumeListScrollerController costumeListScrollerController = null!;
    [Wired] CostumeChangeCountryScrollerController costumeChangeCountryScrollerController = null!;
    [Wired] CostumeJobCellView[] costumeJobCellViewList = null!;

    string title = "";

    public bool IsWardrobe => costumeSelectPanel.Visible;

    /// <summary>
    /// Created at the first read and then kept, so all subscribers get the same observable.
    /// </summary>
    public Observable<Unit> HomeButtonEvent => field ??= homeButton.Taps();
    public Observable<Unit> BackEvent => field ??= backButton.Taps();
    /// <summary>
    /// The chosen person is reduced to the id, which is what the model's SelectPerson takes.
    /// </summary>
    public Observable<int> CharacterSelectEvent => field ??= characterSelectScrollerController.Chosen.Select(person => person.PersonId);
    public Observable<int> CountrySelectEvent => costumeChangeCountryScrollerController.Chosen;
    public Observable<long> CostumeSelectEvent => field ??= costumeListScrollerController.Chosen.Select(offer => offer.Costume.CostumeId);
    /// <summary>
    /// The taps of all role cells are merged into one stream, so a subscriber need not know the
    /// cells.
    /// </summary>
    public Observable<CostumeType> JobSelectEvent => field ??= costumeJobCellViewList.Select(cell => cell.Chosen).Merge();

    public void ShowPersons(IReadOnlyList<PersonMaster> persons)
    {
        ShowPanel(isWardrobe: false);
        sceneTitleText.Value = title;
        characterSelectZero.Visible = persons.Count == 0;
        characterSelectScrollerController.Show(persons);
    }

    public void ShowWardrobe(CostumeChangeModel model)
    {
        ShowPanel(isWardrobe: true);
        sceneTitleText.Value = model.PersonName;
        // The position in the array is cast to the role, so the order of the wired cells decides
        // which role each one shows.
        for (var i = 0; i < costumeJobCellViewList.Length; i++) costumeJobCellViewList[i].SetData(model, (CostumeType)i);
        costumeChangeCountryScrollerController.SetCountries(model.Countries, model.CountryId);
        var costumes = model.GetCostumes();
        costumeListZero.Visible = costumes.Count == 0;
        // Read once before the loop; a costume is marked as worn when its id equals this one.
        var worn = model.GetWorn(model.Role);
        costumeListScrollerController.Show([.. costumes.Select(costume => new CostumeOffer(costume, costume.CostumeId == worn))]);
    }

    /// <summary>
    /// Remembers the wired title, which ShowPersons puts back after the wardrobe has shown a name.
    /// </summary>
    protected override void OnCreate() => title = sceneTitleText.Value;

    void ShowPanel(bool isWardrobe)
    {
        // The buttons change with the panels: home belongs to the people list, back to the
        // wardrobe.
        characterSelectPanel.Visible = homeButton.Node.Visible = !isWardrobe;
        costumeSelectPanel.Visible = backButton.Node.Visible = isWardrobe;
    }
}
