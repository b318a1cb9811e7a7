using App;
using Database.Characters;
using Ui.ScrollView;
using Utility;

namespace Restaurants;

/// <summary>The people who have costumes, three in a row.</summary>
public sealed class CostumeChangeCharacterSelectScrollerController : ScrollerControllerBase<CostumeChangeCharacterSelectRow>
{
    const int CELLS_ROW = 3;

    readonly ImageLoader imageLoader = new();
    readonly Subject<int> chosen = new();
    IReadOnlyList<PersonMaster> persons = [];

    public Observable<int> Chosen => chosen;

    public void SetPersons(IReadOnlyList<PersonMaster> list)
    {
        persons = list;
        Initialize();
    }

    protected override int GetNumberOfCells() => (persons.Count + CELLS_ROW - 1) / CELLS_ROW;

    protected override void SetData(CostumeChangeCharacterSelectRow view, int dataIndex)
    {
        for (var i = 0; i < CELLS_ROW; i++)
            view.CellViews[i].SetData(persons.ElementAtOrDefault(dataIndex * CELLS_ROW + i), imageLoader, chosen.OnNext);
    }
}

/// <summary>Three people side by side.</summary>
public sealed class CostumeChangeCharacterSelectRow : ListRow
{
    [Wired] CostumeChangeCharacterSelectListView[] cellViews = null!;

    public IReadOnlyList<CostumeChangeCharacterSelectListView> CellViews => cellViews;
}

/// <summary>A person who has costumes.</summary>
public sealed class CostumeChangeCharacterSelectListView : Component
{
    [Wired] CharacterIcon characterIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] CustomButton selectButton = null!;

    PersonMaster? person;
    Action<int> choose = null!;

    /// <summary>Null leaves the place empty.</summary>
    public void SetData(PersonMaster? person, ImageLoader imageLoader, Action<int> choose)
    {
        (this.person, this.choose) = (person, choose);
        selectButton.Node.Visible = person is not null;
        if (person is null) return;
        nameText.Value = person.Name ?? "";
        characterIcon.SetIconData(person.PersonId, imageLoader);
    }

    protected override void OnCreate() => selectButton.OnClick(() => choose(person!.PersonId));
}
