/*
 * Keeps the list of selectable characters and the one selected row. SetCharacters joins the owned
 * characters with their master data, builds the rows and makes the first selection. A press on a
 * row goes back to SelectCell, which stores the choice, tells the subscribers and refreshes the
 * views in use. Each view then decides for itself whether to show the cursor, by comparing its own
 * data with CharacterSelect.
 */
namespace Game;

/// <summary>A character who can play, with the skill.</summary>
public sealed record CharacterSelectData(CharacterMaster Character, SkillMaster Skill);

/// <summary>The rows of the owned characters that have a skill.</summary>
public sealed class CharacterSelectScrollerController : ScrollerControllerBase<CharacterSelectScrollerCellView>
{
    readonly List<CharacterSelectData> cellList = [];
    readonly ImageLoader imageLoader = new();
    readonly Subject<CharacterSelectData> selected = new();

    public Observable<CharacterSelectData> Selected => selected;

    /// <summary>
    /// Null until a first row has been selected, which does not happen if no character could be
    /// listed.
    /// </summary>
    public CharacterSelectData? CharacterSelect { get; private set; }

    /// <summary>Lists the characters and selects the present one, or the first.</summary>
    public void SetCharacters(IEnumerable<UserCharacter> characters, int presentCharacterId)
    {
        var masters = DatabaseManager.Instance;
        cellList.Clear();
        // A character without a master row, or whose skill has none, is left out, so a row index
        // need not match the position in the owned characters.
        foreach (var held in characters)
            if (masters.CharacterMasterTable.TryFindByCharacterId(held.CharacterId, out var character)
                && masters.SkillMasterTable.TryFindBySkillId(character.SkillId, out var skill))
                cellList.Add(new(character, skill));

        Initialize();
        // Falls back to the first row when the present character is not listed; an empty list
        // selects nothing and notifies nobody.
        var present = cellList.Find(row => row.Character.CharacterId == presentCharacterId) ?? cellList.FirstOrDefault();
        if (present is not null) SelectCell(present);
    }

    protected override int GetNumberOfCells() => cellList.Count;

    protected override void SetData(CharacterSelectScrollerCellView view, int dataIndex) =>
        view.SetData(cellList[dataIndex], imageLoader, this);

    internal void SelectCell(CharacterSelectData row)
    {
        // Stored before the notification and the refresh, as the views read CharacterSelect to
        // place the cursor.
        CharacterSelect = row;
        selected.OnNext(row);
        RefreshActiveCellViews();
    }
}

/// <summary>One character in the list.</summary>
public sealed class CharacterSelectScrollerCellView : ListRow
{
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] Text skillText = null!;
    [Wired] Image selectCursor = null!;
    [Wired] CustomButton selectButton = null!;

    CharacterSelectScrollerController? controller;
    CharacterSelectData? cellData;

    public void SetData(CharacterSelectData data, ImageLoader imageLoader, CharacterSelectScrollerController controller)
    {
        (cellData, this.controller) = (data, controller);
        nameText.Value = data.Character.Name ?? "";
        skillText.Value = data.Skill.SkillName ?? "";
        costumeIcon.SetIconData(data.Character.CostumeId, imageLoader);
        OnRefresh();
    }

    /// <summary>
    /// The handler reads the fields when pressed, not when bound, so a view that has been given
    /// other data selects the row it shows now.
    /// </summary>
    protected override void OnCreate() => selectButton.OnClick(() => controller!.SelectCell(cellData!));

    protected override void OnRefresh() => selectCursor.Node.Visible = controller?.CharacterSelect == cellData;
}
