/*
 * Runs the costume screen by switching between a list of people and the wardrobe of one.
 * Initialize fetches the owned costumes into the model. Each choice of person, country or role
 * first changes the model and then redraws the whole wardrobe from it, so SelectPerson must come
 * before anything that shows the wardrobe. A costume change is sent to the server before the
 * redraw.
 */
namespace Game;

/// <summary>The people who have costumes, and the wardrobe of one of them.</summary>
public sealed class CostumeChangePresenter : Component
{
    [Wired] Text sceneTitleText = null!;
    [Wired] Node characterSelectPanel = null!;
    [Wired] Node costumeSelectPanel = null!;
    [Wired] Node roles = null!;
    [Wired] Node characterSelectZero = null!;
    [Wired] Node costumeListZero = null!;
    [Wired] CustomButton backButton = null!;
    [Wired] HousePicture housePicture = null!;
    [Wired] DressedPerson chosenPerson = null!;
    [Wired] CostumeChangeCharacterSelectScrollerController characterSelectScrollerController = null!;
    [Wired] CostumeListScrollerController costumeListScrollerController = null!;
    [Wired] CostumeChangeCountryScrollerController costumeChangeCountryScrollerController = null!;
    [Wired] CostumeJobCellView[] costumeJobCellViewList = null!;

    readonly CostumeChangeModel model = new();
    string title = "";

    public async Task Initialize()
    {
        // Shows the list panel while the request is under way; it is filled by the second call,
        // once the model has its costumes.
        ShowPersons();
        // Without a reply the model stays empty, and so does the list.
        if (await this.Send(new CostumeListRequest()) is not { } reply) return;
        model.SetCostumes(reply.Action.SuCostume ?? []);
        ShowPersons();
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE001A);
        // The key steps back from the wardrobe to the people, and from there to the home scene.
        if (costumeSelectPanel.Visible) ShowPersons();
        else SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    internal void SelectCountry(int countryId)
    {
        model.SelectCountry(countryId);
        ShowWardrobe();
    }

    internal void SelectRole(CostumeType role)
    {
        model.Role = role;
        ShowWardrobe();
    }

    protected override void OnCreate()
    {
        // The title is kept because the wardrobe overwrites it with the person's name.
        title = sceneTitleText.Value;
        backButton.OnClick(ShowPersons);
    }

    void SelectPerson(PersonMaster person)
    {
        model.SelectPerson(person.PersonId);
        ShowWardrobe();
    }

    /// <summary>Built at the tap, the request keeps what was changed a moment ago.</summary>
    async Task ChangeCostume(CostumeOffer offer)
    {
        await this.Send(model.Change(offer.Costume.CostumeId));
        // What is worn is read again from the model here, so the frames follow the user data as it
        // stands after the request.
        ShowWardrobe();
    }

    void ShowPersons()
    {
        ShowPanel(isWardrobe: false);
        sceneTitleText.Value = title;
        characterSelectZero.Visible = model.Persons.Count == 0;
        characterSelectScrollerController.Show(model.Persons, SelectPerson);
    }

    void ShowWardrobe()
    {
        ShowPanel(isWardrobe: true);
        sceneTitleText.Value = model.PersonName;
        // If the player has no restaurant in that country, the picture stays as it was.
        if (UserDataCache.Instance.UserData.FindUserRestaurant(model.CountryId) is { } restaurant) housePicture.Show(restaurant);
        chosenPerson.Show(model.Character, model.GetWorn(model.Role));
        // A single role leaves nothing to choose, so the row is hidden.
        roles.Visible = model.Roles.Count > 1;
        // The index becomes the role, so the wired cells must be in the order of the CostumeType
        // values.
        for (var i = 0; i < costumeJobCellViewList.Length; i++) costumeJobCellViewList[i].SetData(model, (CostumeType)i);
        costumeChangeCountryScrollerController.Node.Visible = model.Countries.Count > 1;
        costumeChangeCountryScrollerController.SetCountries(model.Countries, model.CountryId);
        var costumes = model.GetCostumes();
        costumeListZero.Visible = costumes.Count == 0;
        var worn = model.GetWorn(model.Role);
        // The worn costume stays in the list with its mark, since choosing it again takes it off.
        costumeListScrollerController.Show([.. costumes.Select(costume => new CostumeOffer(costume, costume.CostumeId == worn))], offer => ChangeCostume(offer).Forget());
    }

    void ShowPanel(bool isWardrobe) => (characterSelectPanel.Visible, costumeSelectPanel.Visible) = (!isWardrobe, isWardrobe);
}
