/*
 * Shows people in a grid and reports the one that is tapped. The list passes its items, image
 * loader and callback to a row, and each cell keeps its person and that callback for the tap.
 */
namespace Game;

/// <summary>The people who have costumes, three in a row.</summary>
public sealed class CostumeChangeCharacterSelectScrollerController : ChoiceList<CostumeChangeCharacterSelectRow, PersonMaster>
{
    protected override int Columns => 3;

    protected override void SetData(CostumeChangeCharacterSelectRow view, int dataIndex) => view.SetData(Items, dataIndex, ImageLoader, Choose);
}

/// <summary>Three people side by side.</summary>
public sealed class CostumeChangeCharacterSelectRow : ChoiceRow<CostumeChangeCharacterSelectListView, PersonMaster>;

/// <summary>A person who has costumes.</summary>
public sealed class CostumeChangeCharacterSelectListView : Component, IChoiceCell<PersonMaster>
{
    [Wired] CharacterIcon characterIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] CustomButton selectButton = null!;

    PersonMaster? person;
    Action<PersonMaster> choose = null!;

    public void SetData(PersonMaster? person, ImageLoader imageLoader, Action<PersonMaster> choose)
    {
        (this.person, this.choose) = (person, choose);
        // A cell without a person hides its button, so the tap handler cannot be reached with
        // null.
        selectButton.Node.Visible = person is not null;
        if (person is null) return;
        nameText.Value = person.Name ?? "";
        characterIcon.SetIconData(person.PersonId, imageLoader);
    }

    /// <summary>
    /// Registered once; the fields are read at the tap, so a refilled cell reports its present
    /// person.
    /// </summary>
    protected override void OnCreate() => selectButton.OnClick(() => choose(person!));
}
