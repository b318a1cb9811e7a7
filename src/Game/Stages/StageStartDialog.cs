using AssetBundles;
using Apis.CommonResponse;
using App;
using Database;
using Database.Puzzles;
using Networks;
using Puzzles;
using Utility;

namespace StageSelect;

/// <summary>The last stop before a stage: what it asks, what it gives and what it costs.</summary>
public sealed class StageStartDialog : CountryDialogBase
{
    const int ITEM_LIMIT_COUNT = 99;
    const string ENDLESS_COLOR = ScreenDefine.TEXT_COLOR_PINK;

    /// <summary>The boosters in the order of their slots.</summary>
    static readonly int[] ItemIds = [Common.ITEM_HINT_ID, Common.ITEM_SHUFFLE_ID, Common.ITEM_SWAP_ID, Common.ITEM_PELLOWIND_ID];

    [Wired] Text courseText = null!;
    [Wired] Text timeText = null!;
    [Wired] Text scoreText = null!;
    [Wired] Image[] starImages = null!;
    [Wired] Text[] taskTexts = null!;
    [Wired] Node getItemObject = null!;
    [Wired] Node tokenObject = null!;
    [Wired] ItemIcon[] rewardIcons = null!;
    [Wired] ItemIcon firstClearIcon = null!;
    [Wired] Node firstClearFinishImage = null!;
    [Wired] Text getToken = null!;
    [Wired] Text myToken = null!;
    [Wired] Image[] tokenImages = null!;
    [Wired] StageStartItem[] items = null!;
    [Wired] Image useCharacterImage = null!;
    [Wired] Text disableGimmickText = null!;
    [Wired] Node gimmickParent = null!;
    [Wired] StageStartGimmickButton[] gimmickButtons = null!;
    [Wired] CustomButton starButton = null!;
    [Wired] CustomButton startButton = null!;
    [Wired] CustomButton charaSelectButton = null!;
    [Wired] CustomButton rankingButton = null!;
    [Wired] CustomButton closeButton = null!;
    [Wired] Header header = null!;

    readonly ImageLoader imageLoader = new();
    PuzzleGameType gameType = PuzzleGameType.Normal;
    StageMaster? stageMaster;
    EndlessMaster? endlessMaster;
    Action? closeEvent;
    bool isHeaderDisplay = true;

    /// <summary>Where the offers of crystals lead.</summary>
    public Action? ShopInvitationCallback { get; set; }

    [Setting] public Sprite? StarOn { get; set; }
    [Setting] public Sprite? StarOff { get; set; }

    static UserData Player => UserDataCache.Instance.UserData;
    static DatabaseManager Masters => DatabaseManager.Instance;
    static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>The screen's start dialog with the dialogs it opens.</summary>
    public static StageStartDialog Provide() => Dialogs.Provide<StageStartDialog>("StageSelect/StageStartDialog");

    /// <summary>Opens the start dialog again, as every dialog does that it has opened.</summary>
    public static void Return() => Dialogs.ShowDialog<StageStartDialog>();

    public void SetCloseEvent(Action closeEvent) => this.closeEvent = closeEvent;

    /// <summary>Screens with a header of their own switch that of the dialog off.</summary>
    public void SetHeaderActive(bool isActive)
    {
        isHeaderDisplay = isActive;
        header.Node.Visible = isActive;
    }

    /// <summary>Fills the dialog. A stage that does not exist cannot be started.</summary>
    public void SetStageID(int stageId, PuzzleGameType gameType)
    {
        this.gameType = gameType;
        stageMaster = gameType == PuzzleGameType.Normal && Masters.StageMasterTable.TryFindByStageId(stageId, out var stage) ? stage : null;
        endlessMaster = gameType == PuzzleGameType.Endless && Masters.EndlessMasterTable.TryFindByStageId(stageId, out var endless) ? endless : null;
        PuzzleRankingDialog.Provide().SetStageId(stageId, gameType, eventId: 0);

        if (stageMaster is not null) ShowNormal(stageMaster);
        else if (endlessMaster is not null) ShowEndless(endlessMaster);
        startButton.Interactable = stageMaster is not null || endlessMaster is not null;
        getItemObject.Visible = gameType == PuzzleGameType.Normal;
        tokenObject.Visible = gameType == PuzzleGameType.Endless;
        SetReward(stageId);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        header.Initialize(Header.HeaderType.Puzzle);
        AndroidBackKeyEvent = () => closeEvent?.Invoke();
        closeButton.OnClick(() => closeEvent?.Invoke());
        startButton.OnClick(StartStage);
        starButton.OnClick(ShowTasks);
        rankingButton.OnClick(() =>
        {
            PuzzleRankingDialog.Provide().SetCloseCallback(Return);
            Dialogs.ShowDialog<PuzzleRankingDialog>();
        });
        charaSelectButton.OnClick(() =>
        {
            CharacterSelectDialog.Provide().SetEvents(Return, Return);
            Dialogs.ShowDialog<CharacterSelectDialog>();
        });
        OnFinishCloseAnimation.Subscribe(_ => header.Node.Visible = false).AddTo(this);
    }

    protected override Task Initialize()
    {
        for (var i = 0; i < ItemIds.Length; i++) SetItemData(items[i], ItemIds[i]);
        header.Node.Visible = isHeaderDisplay;
        header.HeaderUpdate();
        imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_CHARACTER_PATH, Player.SuUserParam!.CharacterId), useCharacterImage);
        return Task.CompletedTask;
    }

    void ShowNormal(StageMaster stage)
    {
        var record = Player.SuStage?.FirstOrDefault(held => held.StageId == stage.StageId);
        SetCountryId(stage.CountryId);
        SetTitle(stage.Name ?? "");
        if (Masters.CountryMasterTable.TryFindByCountryId(stage.CountryId, out var country))
            courseText.Value = string.Format(StringDefine.CourseMap.STAGE_SELECT_COURSE_NAME, country.Name);
        ShowLimit(stage.PuzzleLimitTime);
        ShowTasks((stage.Task1Id, stage.Task1Param), (stage.Task2Id, stage.Task2Param), (stage.Task3Id, stage.Task3Param));
        ShowRecord(record?.HighScore ?? 0, record is { IsClearStar1: > 0 }, record is { IsClearStar2: > 0 }, record is { IsClearStar3: > 0 });
        ShowGimmicks(stage.StageId, record is not null);
        firstClearFinishImage.Visible = record is not null;
    }

    void ShowEndless(EndlessMaster stage)
    {
        var record = Player.SuEndless?.FirstOrDefault(held => held.StageId == stage.StageId);
        SetTitleBgColor(Util.GetColor(ENDLESS_COLOR));
        SetTitle(stage.Name ?? "");
        courseText.Value = StringDefine.Puzzle.PUZZLE_RESULT_DIALOG_SUBTITLE_ENDLESS;
        ShowLimit(stage.PuzzleLimitTime);
        ShowTasks((stage.Task1Id, stage.Task1Param), (stage.Task2Id, stage.Task2Param), (stage.Task3Id, stage.Task3Param));
        ShowRecord(record?.HighScore ?? 0, record is { IsClearStar1: > 0 }, record is { IsClearStar2: > 0 }, record is { IsClearStar3: > 0 });
        ShowGimmicks(stage.StageId, record is not null);
        ShowTokens(stage.StageId).Forget();
    }

    void ShowLimit(int seconds) => timeText.Value = UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(seconds));

    void ShowTasks(params ReadOnlySpan<(int Id, int Param)> tasks)
    {
        for (var i = 0; i < tasks.Length; i++)
            taskTexts[i].Value = PuzzleStageTaskDialog.GetTaskText(tasks[i].Id, tasks[i].Param);
    }

    void ShowRecord(int highScore, params ReadOnlySpan<bool> stars)
    {
        scoreText.Value = highScore.ToStringThousandSeparator();
        for (var i = 0; i < stars.Length; i++) starImages[i].Sprite = stars[i] ? StarOn : StarOff;
        PuzzleStageTaskDialog.Provide().ClearCheck(stars[0], stars[1], stars[2]);
    }

    /// <summary>What a stage holds ready stays a surprise until it has been cleared.</summary>
    void ShowGimmicks(int stageId, bool isCleared)
    {
        var gimmicks = isCleared ? Masters.GimmickMasterTable.FindRangeByStageId(stageId).ToArray() : [];
        for (var i = 0; i < gimmickButtons.Length; i++) gimmickButtons[i].SetGimmick(i < gimmicks.Length ? gimmicks[i] : null);
        gimmickParent.Visible = gimmicks.Length > 0;
        disableGimmickText.Node.Visible = gimmicks.Length == 0;
        disableGimmickText.Value = isCleared ? StringDefine.Puzzle.START_DIALOG_DISABLE_GIMMICK : StringDefine.Puzzle.START_DIALOG_UNKNOWN_GIMMICK;
    }

    async Task ShowTokens(int stageId)
    {
        var token = Masters.TokenMasterTable.GetEndContentsTokenMaster();
        var least = EndlessTokens.Least(Masters.EndlessStageMasterTable.FindEndlessStageMasters(stageId));
        getToken.Value = string.Format(StringDefine.ENDLESS_GET_TOKEN, least.ToStringThousandSeparator());
        myToken.Value = Player.GetTokenCount(token.TokenId).ToStringThousandSeparator();
        var icon = await Wait.For(AssetDataLoad.LoadTokenSmallIcon(token.TokenId));
        foreach (var image in tokenImages) image.Sprite = icon;
    }

    void SetReward(int stageId)
    {
        var rewards = Masters.StageRewardMasterTable;
        RewardRow.Show(rewardIcons, rewards.FindClearReward(stageId), imageLoader);
        RewardRow.Show([firstClearIcon], rewards.FindFirstClearReward(stageId).TakeLast(1), imageLoader);
    }

    void SetItemData(StageStartItem slot, int itemId)
    {
        var shopId = Masters.ShopDirectMasterTable.All.FirstOrDefault(offer => offer.ObjectId == itemId)?.ShopId ?? 0;
        slot.SetData(
            itemId,
            stock: Player.SuItem?.FirstOrDefault(item => item.ItemId == itemId)?.Quantity ?? 0,
            price: Masters.ShopItemMasterTable.FindByShopItemIdAndType(shopId, (int)Shops.ProductType.Direct)?.Price ?? 0,
            ITEM_LIMIT_COUNT, imageLoader,
            buy: () => CommonDialogHelper.Preparing(Return));
    }

    void ShowTasks()
    {
        if ((stageMaster?.StageId ?? endlessMaster?.StageId) is not { } stageId) return;
        var tasks = PuzzleStageTaskDialog.Provide();
        tasks.SetTitleAndCallback(StringDefine.Puzzle.PUZZLE_STAGE_TASK_DIALOG_TITLE_CONDITIONS, Return, isPrompt: false);
        tasks.SetStageData(stageId, gameType, eventId: 0);
        Dialogs.ShowDialog<PuzzleStageTaskDialog>();
    }

    void StartStage()
    {
        if ((stageMaster?.StageId ?? endlessMaster?.StageId) is not { } stageId) return;
        if (Player.SuUserParam!.GetStamina() < 1)
        {
            var recover = StaminaRecoverDialog.Provide();
            recover.ShopInvitationCallback = ShopInvitationCallback;
            recover.SetCloseCallback(Return);
            Dialogs.ShowDialog<StaminaRecoverDialog>();
            return;
        }
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, stageId);
        GameStartAsync(stageId).Forget();
    }

    async Task GameStartAsync(int stageId)
    {
        ApiRepository repository;
        if (stageMaster is not null)
        {
            var start = new PuzzleGameStartRepository(this);
            await start.ApiPuzzleGameStart(stageMaster.CountryId, stageId);
            repository = start;
        }
        else
        {
            var start = new PuzzleEndlessStartRepository(this);
            await start.ApiPuzzleEndlessStart(stageId);
            repository = start;
        }
        if (repository.IsError())
        {
            ReopenAfter(repository);
            return;
        }
        Dialogs.HideDialog();
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, new PuzzleStageData(gameType), FadeType.NormalFade);
    }
}
