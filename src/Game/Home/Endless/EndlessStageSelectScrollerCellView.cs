namespace Game;

/// <summary>A course: its name, the best score, the stars and what it gives at least.</summary>
public sealed class EndlessStageSelectScrollerCellView : ListRow
{
    [Wired] CustomButton selectItemButton = null!;
    [Wired] Text stageName = null!;
    [Wired] Text bestScore = null!;
    [Wired] Text getToken = null!;
    [Wired] Image tokenImage = null!;
    [Wired] Image[] starImages = null!;

    int stageId;

    [Setting] public Sprite? StarOn { get; set; }
    [Setting] public Sprite? StarOff { get; set; }

    public void SetData(EndlessStageSelectScrollerCellData cellData, Sprite? tokenIcon)
    {
        stageId = cellData.EndlessMaster.StageId;
        stageName.Value = cellData.EndlessMaster.Name ?? "";
        bestScore.Value = cellData.Score.ToStringThousandSeparator();
        getToken.Value = string.Format(StringDefine.ENDLESS_GET_TOKEN, cellData.MinToken.ToStringThousandSeparator());
        tokenImage.Sprite = tokenIcon;
        var stars = cellData.TaskCheck.ToArray();
        for (var i = 0; i < starImages.Length; i++) starImages[i].Sprite = stars[i] ? StarOn : StarOff;
    }

    protected override void OnCreate() => selectItemButton.OnClick(() => StageStartDialog.Ask(stageId, PuzzleGameType.Endless));
}
