using Apis.CommonResponse;
using Apis.User;
using App;
using AssetBundles;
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
    const string EndlessColor = ScreenDefine.TEXT_COLOR_PINK;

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
    [Wired] Header header = null!;

    readonly ImageLoader imageLoader = new();
    PuzzleGameType gameType;
    int stageId, countryId;
    StageTaskData tasks = null!;
    Stars held;

    [Setting] public Sprite? StarOn { get; set; }
    [Setting] public Sprite? StarOff { get; set; }

    static UserData Player => UserDataCache.Instance.UserData;
    static DatabaseManager Masters => DatabaseManager.Instance;

    /// <summary>Ends when the player closes the dialog; a start leads to the puzzle.</summary>
    public static Task Ask(int stageId, PuzzleGameType gameType) => gameType == PuzzleGameType.Event
        ? CommonDialogHelper.Preparing()
        : DialogManager.Instance.ShowDialog<StageStartDialog>("StageSelect/StageStartDialog", dialog => dialog.SetStageID(stageId, gameType));

    protected override void OnCreate()
    {
        base.OnCreate();
        header.Initialize(Header.HeaderType.Puzzle);
        startButton.OnClick(StartStage);
        starButton.OnClick(() => PuzzleStageTaskDialog.Ask(tasks, held));
        rankingButton.OnClick(() => PuzzleRankingDialog.Ask(this, stageId, gameType));
        charaSelectButton.OnClick(CharacterSelectDialog.Ask);
    }

    protected override Task Initialize()
    {
        for (var i = 0; i < ItemIds.Length; i++) SetItemData(items[i], ItemIds[i]);
        header.HeaderUpdate();
        imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_CHARACTER_PATH, Player.SuUserParam!.CharacterId), useCharacterImage);
        return Task.CompletedTask;
    }

    /// <summary>A stage that does not exist cannot be started.</summary>
    void SetStageID(int stageId, PuzzleGameType gameType)
    {
        (this.stageId, this.gameType) = (stageId, gameType);
        if (gameType == PuzzleGameType.Normal && Masters.StageMasterTable.TryFindByStageId(stageId, out var stage)) ShowNormal(stage);
        else if (gameType == PuzzleGameType.Endless && Masters.EndlessMasterTable.TryFindByStageId(stageId, out var endless)) ShowEndless(endless);
        else startButton.Interactable = starButton.Interactable = false;
        getItemObject.Visible = gameType == PuzzleGameType.Normal;
        tokenObject.Visible = gameType == PuzzleGameType.Endless;
        SetReward(stageId);
    }

    void ShowNormal(StageMaster stage)
    {
        countryId = stage.CountryId;
        var record = Player.SuStage?.FirstOrDefault(held => held.StageId == stage.StageId);
        SetCountryId(stage.CountryId);
        SetTitle(stage.Name ?? "");
        if (Masters.CountryMasterTable.TryFindByCountryId(stage.CountryId, out var country))
            courseText.Value = string.Format(StringDefine.CourseMap.STAGE_SELECT_COURSE_NAME, country.Name);
        ShowLimit(stage.PuzzleLimitTime);
        ShowTasks(new(stage.Task1Id, stage.Task2Id, stage.Task3Id, stage.Task1Param, stage.Task2Param, stage.Task3Param), record);
        ShowGimmicks(stage.StageId, record is not null);
        firstClearFinishImage.Visible = record is not null;
    }

    void ShowEndless(EndlessMaster stage)
    {
        var record = Player.SuEndless?.FirstOrDefault(held => held.StageId == stage.StageId);
        SetTitleBgColor(Util.GetColor(EndlessColor));
        SetTitle(stage.Name ?? "");
        courseText.Value = StringDefine.Puzzle.PUZZLE_RESULT_DIALOG_SUBTITLE_ENDLESS;
        ShowLimit(stage.PuzzleLimitTime);
        ShowTasks(new(stage.Task1Id, stage.Task2Id, stage.Task3Id, stage.Task1Param, stage.Task2Param, stage.Task3Param), record);
        ShowGimmicks(stage.StageId, record is not null);
        ShowTokens(stage.StageId).Forget();
    }

    void ShowLimit(int seconds) => timeText.Value = UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(seconds));

    void ShowTasks(StageTaskData tasks, IStageScore? record)
    {
        (this.tasks, held) = (tasks, Stars.Of(record));
        var texts = PuzzleStageTaskDialog.GetTaskTexts(tasks);
        var isHeld = held.ToArray();
        for (var i = 0; i < texts.Length; i++)
        {
            taskTexts[i].Value = texts[i];
            starImages[i].Sprite = isHeld[i] ? StarOn : StarOff;
        }
        scoreText.Value = (record?.HighScore ?? 0).ToStringThousandSeparator();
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
            buy: () => Shops.ItemBuyDialog.Ask(itemId));
    }

    async Task StartStage()
    {
        if (Player.SuUserParam!.GetStamina() < 1)
        {
            await StaminaRecoverDialog.Ask();
            return;
        }
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, stageId);
        if (await Begin()) await SceneCustomBase.Go(SceneName.PUZZLE, new PuzzleStageData(gameType));
    }

    /// <summary>Tells the server; false when it refuses.</summary>
    async Task<bool> Begin()
    {
        if (gameType == PuzzleGameType.Endless)
        {
            var endless = new PuzzleEndlessStartRepository(this);
            await endless.ApiPuzzleEndlessStart(stageId);
            return !endless.IsError();
        }
        var start = new PuzzleGameStartRepository(this);
        await start.ApiPuzzleGameStart(countryId, stageId);
        return !start.IsError();
    }
}
