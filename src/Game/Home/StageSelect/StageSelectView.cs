namespace Game;

/// <summary>The list of stages under the name of its course.</summary>
public sealed class StageSelectView : Component
{
    [Wired] Text titleText = null!;
    [Wired] Text courseSubText = null!;
    [Wired] Text clearTaskText = null!;
    [Wired] Image countryImage = null!;
    [Wired] Image headerImage = null!;
    [Wired] StageSelectScrollerController stages = null!;

    /// <summary>Shown anew, the list begins at its top.</summary>
    public void SetActive(bool isActive)
    {
        Node.Visible = isActive;
        if (isActive) stages.ReloadData();
    }

    public async Task SetCourse(int countryId, List<StageSelectData> rows, int starCount)
    {
        clearTaskText.Value = $"累計 : {starCount}";
        stages.SetStages(rows);
        if (!DatabaseManager.Instance.CountryMasterTable.TryFindByCountryId(countryId, out var country)) return;
        courseSubText.Value = string.Format(StringDefine.CourseMap.STAGE_SELECT_COURSE_NAME, country.Name);
        headerImage.Color = Util.GetColor(country.MainColor);
        titleText.Outline = courseSubText.Outline = DialogTitle.OutlineOn(headerImage.Color);
        countryImage.Sprite = await Wait.For(AssetDataLoad.LoadCountryIcon(countryId).OrNothing());
    }
}

/// <summary>The stages in rows of three.</summary>
public sealed class StageSelectScrollerController : ScrollerControllerBase<StageSelectRow>
{
    const int BUTTON_VIEW_WIDTH_COUNT = 3;

    readonly ImageLoader imageLoader = new();
    List<StageSelectData> stages = [];

    public void SetStages(List<StageSelectData> stages)
    {
        this.stages = stages;
        Initialize();
    }

    protected override int GetNumberOfCells() => (stages.Count + BUTTON_VIEW_WIDTH_COUNT - 1) / BUTTON_VIEW_WIDTH_COUNT;

    protected override void SetData(StageSelectRow view, int dataIndex)
    {
        for (var i = 0; i < BUTTON_VIEW_WIDTH_COUNT; i++)
        {
            var index = dataIndex * BUTTON_VIEW_WIDTH_COUNT + i;
            view.Buttons[i].SetButtonData(index < stages.Count ? stages[index] : null, imageLoader);
        }
    }
}

/// <summary>Three stages side by side.</summary>
public sealed class StageSelectRow : ListRow
{
    [Wired] StageSelectButtonView[] buttons = null!;

    public IReadOnlyList<StageSelectButtonView> Buttons => buttons;
}
