/*
 * Fills a start dialog with what is known of the stage and the player, and leads from the start
 * button to the puzzle. OnCreate wires the buttons and locks those that need a stage; a derived
 * class then calls SetStage, which stores the stage with its stars and unlocks them. Initialize
 * fills in what does not depend on the stage. On a start, StartStage checks the hearts, keeps the
 * stage and leaves the request itself to the derived class's Begin.
 */
namespace Game;

/// <summary>
/// What all dialogs before a play share: the stage with its stars, tasks and gimmicks, boosters, partner, and the start for a heart.
/// </summary>
public abstract class StageStartDialogBase : CountryDialogBase
{
    const int ITEM_LIMIT_COUNT = 99;

    [Wired] Text courseText = null!;
    [Wired] Text timeText = null!;
    [Wired] Text scoreText = null!;
    [Wired] Image[] starImages = null!;
    [Wired] Text[] taskTexts = null!;
    [Wired] StageStartItem[] items = null!;
    [Wired] Image useCharacterImage = null!;
    [Wired] Node gimmickRow = null!;
    [Wired] Text disableGimmickText = null!;
    [Wired] Node gimmickParent = null!;
    [Wired] StageStartGimmickButton[] gimmickButtons = null!;
    [Wired] CustomButton starButton = null!;
    [Wired] CustomButton startButton = null!;
    [Wired] CustomButton charaSelectButton = null!;
    [Wired] CustomButton rankingButton = null!;
    [Wired] Header header = null!;

    /// <summary>
    /// Kept beside Stage because ShowTasks and the later tap on the star button both read it.
    /// </summary>
    Stars held;

    [Setting] public Sprite? StarOn { get; set; }
    [Setting] public Sprite? StarOff { get; set; }

    protected static UserData Player => UserDataCache.Instance.UserData;
    protected static DatabaseManager Masters => DatabaseManager.Instance;

    protected ImageLoader ImageLoader { get; } = new();

    /// <summary>Null until a stage has been found: without one there is no start.</summary>
    protected PuzzleStage? Stage { get; private set; }

    protected Node StartButton => startButton.Node;
    protected Node CharaSelectButton => charaSelectButton.Node;

    protected override void OnCreate()
    {
        base.OnCreate();
        header.Initialize(Header.HeaderType.Puzzle);
        startButton.OnClick(StartStage);
        starButton.OnClick(() => PuzzleStageTaskDialog.Ask(Stage!.Tasks, held));
        rankingButton.OnClick(() => PuzzleRankingDialog.Ask(this, Stage!));
        charaSelectButton.OnClick(CharacterSelectDialog.Ask);
        // The handlers above read Stage without a null check, so these three stay locked until
        // SetStage has filled it. Choosing a character needs no stage and stays open.
        startButton.Interactable = starButton.Interactable = rankingButton.Interactable = false;
    }

    protected override Task Initialize()
    {
        // Slot i takes booster i, so Boosters must hold at least as many ids as there are wired
        // slots; further ids are not shown.
        for (var i = 0; i < items.Length; i++) SetItemData(items[i], RulesDefine.Boosters[i]);
        header.HeaderUpdate();
        ImageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_CHARACTER_PATH, Player.SuUserParam!.CharacterId), useCharacterImage);
        return Task.CompletedTask;
    }

    /// <summary>Tells the server that the play begins. Null when it refuses.</summary>
    protected abstract Task<PuzzleStageData?> Begin(PuzzleStage stage);

    /// <param name="isGimmickKnown">Otherwise it stays a surprise what the stage holds ready.</param>
    protected void SetStage(PuzzleStage stage, string course, Stars held, int bestScore, bool isGimmickKnown)
    {
        (Stage, this.held) = (stage, held);
        courseText.Value = course;
        timeText.Value = UtilDateTime.GetTotalMSDateFormat(TimeSpan.FromSeconds(stage.Time.Limit));
        scoreText.Value = bestScore.ToStringThousandSeparator();
        // ShowTasks reads the field, not the parameter, so the stars must have been stored before
        // this call.
        ShowTasks(stage.Tasks);
        // Merges the gimmicks of the boards, one for each type: boards with types 1, 2 and 2, 3
        // give 1, 2, 3. Null means unknown, an empty array means none, and ShowGimmicks words the
        // two differently.
        ShowGimmicks(isGimmickKnown ? [.. stage.Boards.SelectMany(board => board.Gimmicks).DistinctBy(gimmick => gimmick.GimmickType)] : null);
        startButton.Interactable = starButton.Interactable = rankingButton.Interactable = true;
    }

    void ShowTasks(StageTaskData tasks)
    {
        var texts = PuzzleStageTaskDialog.GetTaskTexts(tasks);
        var isHeld = held.ToArray();
        // The number of texts drives the loop, so it must not exceed the three stars or the wired
        // texts and images.
        for (var i = 0; i < texts.Length; i++)
        {
            taskTexts[i].Value = texts[i];
            starImages[i].Sprite = isHeld[i] ? StarOn : StarOff;
        }
    }

    void ShowGimmicks(GimmickMaster[]? gimmicks)
    {
        // A comparison with a null length is false, so unknown gimmicks hide every button. With
        // four buttons and two gimmicks the last two are hidden; gimmicks beyond the buttons are
        // dropped.
        for (var i = 0; i < gimmickButtons.Length; i++) gimmickButtons[i].SetGimmick(i < gimmicks?.Length ? gimmicks[i] : null);
        gimmickRow.Visible = !UserDataCache.Instance.IsTutorial;
        gimmickParent.Visible = gimmicks is { Length: > 0 };
        disableGimmickText.Node.Visible = !gimmickParent.Visible;
        disableGimmickText.Value = gimmicks is null ? StringDefine.Puzzle.START_DIALOG_UNKNOWN_GIMMICK : StringDefine.Puzzle.START_DIALOG_DISABLE_GIMMICK;
    }

    void SetItemData(StageStartItem slot, int itemId)
    {
        // The first offer with this object id wins. Without an offer the lookup below runs with
        // shop id 0, and a lookup that finds nothing gives a price of 0.
        var shopId = Masters.ShopDirectMasterTable.All.FirstOrDefault(offer => offer.ObjectId == itemId)?.ShopId ?? 0;
        slot.SetData(
            itemId,
            stock: Player.SuItem?.FirstOrDefault(item => item.ItemId == itemId)?.Quantity ?? 0,
            price: Masters.ShopItemMasterTable.FindByShopItemIdAndType(shopId, (int)ProductType.Direct)?.Price ?? 0,
            ITEM_LIMIT_COUNT, ImageLoader,
            buy: () => ItemBuyDialog.Ask(itemId));
    }

    async Task StartStage()
    {
        // A play needs at least one heart. After the recovery dialog the method ends, so even with
        // new hearts the player has to tap start again.
        if (Player.SuUserParam!.GetStamina() < 1)
        {
            await StaminaRecoverDialog.Ask();
            return;
        }
        // Kept before the request, so the stage stays remembered even when Begin returns null and
        // the scene does not change.
        PlayedStage.Keep(Stage!.PuzzleGameType, Stage.StageId);
        if (await Begin(Stage) is { } play) await SceneCustomBase.Go(SceneName.PUZZLE, play);
    }
}
