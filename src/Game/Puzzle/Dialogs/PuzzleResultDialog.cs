namespace Game;

/// <summary>The result of a won play: score, stars, rewards, and the ways on.</summary>
public class PuzzleResultDialog : DialogBase, ITutorialAction
{
    const float CountSeconds = 0.9f, BonusSeconds = 0.35f;
    const float RewardsWidth = 588, RewardSpacing = 8, WidestReward = 134;

    [Wired] Header header = null!;
    [Wired] Image headline = null!;
    [Wired] Text titleText = null!;
    [Wired] Text subTitleText = null!;
    [Wired] Text scoreText = null!;
    [Wired] Node bestScore = null!;
    [Wired] Text bestScoreText = null!;
    [Wired] Node bestScoreObject = null!;
    [Wired] Node timeBonus = null!;
    [Wired] Text timeBonusText = null!;
    [Wired] Node firstClearGroup = null!;
    [Wired] StarAcquisitionPerformer starAcquisitionPerformer = null!;
    [Wired] Node rewardObject = null!;
    [Wired] Node tokenObject = null!;
    [Wired] ItemIcon[] icons = null!;
    [Wired] ItemIcon firstRewardIcon = null!;
    [Wired] Text getToken = null!;
    [Wired] Text myToken = null!;
    [Wired] Text resultToken = null!;
    [Wired] Node rewardDetailText = null!;
    [Wired] Image[] tokenImages = null!;
    [Wired] PuzzlePartner partner = null!;
    [Wired] Particles[] confetti = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton rankingButton = null!;
    [Wired] CustomButton starButton = null!;
    [Wired] CustomButton retryButton = null!;
    [Wired] CustomButton nextButton = null!;

    /// <summary>The headline where there is nothing to praise.</summary>
    [Setting] public Sprite? PlainHeadline { get; set; }

    readonly ImageLoader imageLoader = new();
    PuzzleOutcome outcome = null!;
    PuzzleStage stage = null!;
    Sequence? counting;
    bool isCelebrated;

    protected static DatabaseManager Masters => DatabaseManager.Instance;

    bool IsRecord => outcome.IsWon && outcome.Score >= outcome.HighScore;

    /// <summary>Ends when the player goes home. The player's tokens already hold what this play has won.</summary>
    public static Task Ask(PuzzleStage stage, PuzzleOutcome outcome, int tokenId) => DialogManager.Instance.ShowDialog<PuzzleResultDialog>(
        "Puzzle/Prefabs/Dialog/ResultDialog", dialog => dialog.SetResult(stage, outcome, tokenId));

    protected override void OnCreate()
    {
        base.OnCreate();
        header.Initialize(Header.HeaderType.Puzzle);
        retryButton.OnClick(Retry);
        nextButton.OnClick(Next);
        homeButton.OnClick(Hide);
        rankingButton.OnClick(() => PuzzleRankingDialog.Ask(this, stage));
        starButton.OnClick(() => PuzzleStageTaskDialog.Ask(stage.Tasks, outcome.Held));
        Opened.Subscribe(_ => Celebrate()).AddTo(this);
        this.AskForCommand();
    }

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name switch
    {
        "Item" => [rewardObject],
        "Home" => [homeButton.Node],
        _ => null,
    };

    protected override async Task Initialize()
    {
        header.HeaderUpdate();
        if (isCelebrated) return;
        await partner.Initialize(PuzzlePartnerData.Of(UserDataCache.Instance.UserData.SuUserParam!.CharacterId));
        if (outcome.IsWon) partner.Play(PartnerAction.Fever);
    }

    /// <summary>A tap ends the counting.</summary>
    protected override void OnUpdate(float dt)
    {
        if (Input.Pressed && counting is { IsRunning: true }) counting.Finish();
    }

    /// <summary>The last stage of a course leads home.</summary>
    protected virtual async Task Next()
    {
        if (stage.NextStageId == 0) Hide();
        else await StageStartDialog.Ask(stage.NextStageId, stage.PuzzleGameType);
    }

    protected virtual Task Retry() => StageStartDialog.Ask(stage.StageId, stage.PuzzleGameType);

    protected void SetResult(PuzzleStage stage, PuzzleOutcome outcome, int tokenId)
    {
        (this.stage, this.outcome) = (stage, outcome);
        if (!outcome.IsWon) headline.Sprite = PlainHeadline;
        var isNormal = stage.PuzzleGameType == PuzzleGameType.Normal;
        (titleText.Value, subTitleText.Value) = TitlesOf(stage);
        scoreText.Value = "0";
        bestScoreText.Value = outcome.HighScore.ToStringThousandSeparator();
        bestScoreObject.Visible = false;
        // A new record would tell the score before it has been counted.
        bestScore.Alpha = IsRecord ? 0 : 1;
        timeBonusText.Value = $"+{outcome.TimeBonus.ToStringThousandSeparator()}";
        (timeBonus.Visible, timeBonus.Alpha) = (outcome.TimeBonus > 0, 0);
        firstClearGroup.Visible = outcome.IsFirstClear;
        starAcquisitionPerformer.Show(outcome.Held, outcome.New);
        nextButton.Node.Visible = stage.NextStageId != 0 || stage.PuzzleGameType != PuzzleGameType.Endless;
        rewardObject.Visible = isNormal;
        tokenObject.Visible = !isNormal;
        if (UserDataCache.Instance.IsTutorial) retryButton.Node.Visible = nextButton.Interactable = false;
        if (isNormal) ShowRewards();
        else ShowTokens(tokenId);
    }

    protected virtual (string Title, string SubTitle) TitlesOf(PuzzleStage stage)
    {
        if (stage.PuzzleGameType != PuzzleGameType.Normal)
            return (Masters.EndlessMasterTable.TryFindByStageId(stage.StageId, out var endless) ? endless.Name ?? "" : "",
                StringDefine.Puzzle.PUZZLE_RESULT_DIALOG_SUBTITLE_ENDLESS);
        if (!Masters.StageMasterTable.TryFindByStageId(stage.StageId, out var row)) return ("", "");
        return (row.Name ?? "", Masters.CountryMasterTable.TryFindByCountryId(row.CountryId, out var country) ? string.Format(StringDefine.CourseMap.STAGE_SELECT_COURSE_NAME, country.Name) : "");
    }

    void ShowRewards()
    {
        var rewards = Masters.StageRewardMasterTable;
        var won = rewards.FindClearReward(stage.StageId);
        RewardRow.Show(icons, outcome.IsFeverFinish ? rewards.FindFeverClearReward(stage.StageId).Concat(won) : won, imageLoader);
        RewardRow.Show([firstRewardIcon], rewards.FindFirstClearReward(stage.StageId).TakeLast(outcome.IsFirstClear.ToInt()), imageLoader);
        FitRewards();
    }

    /// <summary>Few rewards stand large, many share the width.</summary>
    void FitRewards()
    {
        Node[] cards = [.. icons.Append(firstRewardIcon).Select(icon => icon.Node).Where(card => card.Visible)];
        var width = Math.Min(WidestReward, (RewardsWidth + RewardSpacing) / cards.Length - RewardSpacing);
        foreach (var card in cards) card.Size = card.Size with { X = width };
    }

    void ShowTokens(int tokenId)
    {
        var sum = UserDataCache.Instance.UserData.GetTokenCount(tokenId);
        var won = stage.Boards[Math.Clamp(outcome.ClearCount - 1, 0, stage.Boards.Count - 1)].Token;
        getToken.Value = won.ToStringThousandSeparator();
        myToken.Value = Math.Max(0, sum - won).ToStringThousandSeparator();
        resultToken.Value = sum.ToStringThousandSeparator();
        // An endless course always tells the rule, an event only when it has taken something away.
        rewardDetailText.Visible = stage.PuzzleGameType == PuzzleGameType.Endless || sum >= RulesDefine.TOKEN_MAX_NUM;
        foreach (var image in tokenImages) imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_TOKEN_LARGE_ICON_PATH, tokenId), image);
    }

    /// <summary>Once for each result: the score counts up, first as the star tasks judge it, new stars drop in, and a record is praised.</summary>
    void Celebrate()
    {
        if (isCelebrated) return;
        isCelebrated = true;
        if (outcome.IsWon)
            foreach (var paper in confetti) paper.Play();
        starAcquisitionPerformer.Run(outcome.New);
        var judged = outcome.Score - outcome.TimeBonus;
        counting = Sequence.On(this).Then(Count(0, judged, CountSeconds)).Then(Swell()).Then(scoreText.Node.ScaleTo(1, 0.15f));
        if (outcome.TimeBonus > 0)
        {
            timeBonus.Scale = new(2.2f);
            counting.Then(timeBonus.ScaleTo(1, 0.3f, Ease.OutBack)).With(timeBonus.FadeTo(1, 0.15f))
                .Then(Count(judged, outcome.Score, BonusSeconds)).Then(Swell()).Then(scoreText.Node.ScaleTo(1, 0.15f));
        }
        counting.Done(ShowRecord);
    }

    Tween Count(int from, int to, float seconds) =>
        Tween.Value(0, 1, seconds, share => scoreText.Value = (from + (int)((to - from) * share)).ToStringThousandSeparator());

    Tween Swell() => scoreText.Node.ScaleTo(1.15f, 0.08f);

    void ShowRecord()
    {
        if (!IsRecord) return;
        bestScore.FadeTo(1, 0.3f);
        bestScoreObject.Visible = true;
        bestScoreObject.Scale = new(2);
        bestScoreObject.Alpha = 0;
        bestScoreObject.ScaleTo(1, 0.4f, Ease.OutBack);
        bestScoreObject.FadeTo(1, 0.3f);
    }
}
