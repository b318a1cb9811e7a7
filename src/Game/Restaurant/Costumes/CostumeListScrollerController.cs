using App;
using Database.Characters;
using Ui.ScrollView;
using Utility;

namespace Restaurants;

/// <summary>The costumes for one person, country and role, two in a row.</summary>
public sealed class CostumeListScrollerController : ScrollerControllerBase<CostumeListRow>
{
    const int CELLS_ROW = 2;

    readonly ImageLoader imageLoader = new();
    readonly Subject<long> chosen = new();
    IReadOnlyList<CostumeMaster> costumes = [];
    long worn;

    public Observable<long> Chosen => chosen;

    public void SetCostumes(IReadOnlyList<CostumeMaster> list, long wornCostumeId)
    {
        (costumes, worn) = (list, wornCostumeId);
        Initialize();
    }

    protected override int GetNumberOfCells() => (costumes.Count + CELLS_ROW - 1) / CELLS_ROW;

    protected override void SetData(CostumeListRow view, int dataIndex)
    {
        for (var i = 0; i < CELLS_ROW; i++)
            view.CellViews[i].SetData(costumes.ElementAtOrDefault(dataIndex * CELLS_ROW + i), worn, imageLoader, chosen.OnNext);
    }
}

/// <summary>Two costumes side by side.</summary>
public sealed class CostumeListRow : ListRow
{
    [Wired] CostumeListView[] cellViews = null!;

    public IReadOnlyList<CostumeListView> CellViews => cellViews;
}

/// <summary>A costume; the one that is worn has a frame.</summary>
public sealed class CostumeListView : Component
{
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Text nameText = null!;
    [Wired] Node frameObject = null!;
    [Wired] CustomButton selectButton = null!;

    CostumeMaster? costume;
    Action<long> choose = null!;

    /// <summary>Null leaves the place empty.</summary>
    public void SetData(CostumeMaster? costume, long worn, ImageLoader imageLoader, Action<long> choose)
    {
        (this.costume, this.choose) = (costume, choose);
        selectButton.Node.Visible = costume is not null;
        if (costume is null) return;
        nameText.Value = costume.Name ?? "";
        frameObject.Visible = costume.CostumeId == worn;
        costumeIcon.SetIconData(costume.CostumeId, imageLoader);
    }

    protected override void OnCreate() => selectButton.OnClick(() => choose(costume!.CostumeId));
}
