/*
 * Carries the player from the login to the home screen or into a puzzle of the tutorial. Loading
 * logs in and, only on success, loads the master data and fills the model; Initialize reads the
 * outcome and must therefore come after it. Run downloads what is missing, then goes on to
 * EnterGame or back to the title.
 */
namespace Game;

/// <summary>Logs in, fetches what is missing on this machine, asks a new player's name and leads to "Home".</summary>
public sealed class DownloadMain : SceneCustomBase
{
    DownloadModel? model;
    LoginResult login;

    static IPreferences Preferences => UtilPreferences.Instance;

    protected override async Task Loading()
    {
        LoadingManager.Instance.ShowLoading();
        login = await UserLogin.ApiUserCreateOrLogin(this);
        if (login != LoginResult.Success) return;
        await MasterManager.Instance.LoadMasterData();
        model = new(AssetManager.GetAssetManager());
        await model.Loading();
    }

    protected override void Initialize()
    {
        // Without a model the login did not succeed and nothing further on would take away the
        // loading screen, so it is hidden here.
        if (model is not null) OrToTitle(Run(model)).Forget();
        else LoadingManager.Instance.HideLoading(force: true);
        if (login == LoginResult.UnknownAccount) UserLogin.AskForNewBeginning().Forget();
        else if (login == LoginResult.Failed && !IsTakenOver) ToTitle();
    }

    static void ToTitle() => GameManager.Instance.SystemMain.ChangeScene(SceneName.TITLE, null, FadeType.NormalFade);

    async Task Run(DownloadModel model)
    {
        if (await model.DownloadStart(this)) await EnterGame();
        else ToTitle();
    }

    async Task EnterGame()
    {
        if (await SendOrLeave(new HomeFirstRequest()) is not { } home) return;
        if (UserDataCache.Instance.IsTutorial)
        {
            if (!await TutorialManager.Begin(this)) return;
            var step = UserDataCache.Instance.UserData.SuUserParam!.TutorialStep;
            // A step played in the puzzle goes straight there, past the login bonus date, the name
            // and the purchase check.
            if (Tutorial.IsPuzzle(step))
            {
                await EnterPuzzle(Tutorial.StageOf(step));
                return;
            }
        }
        Remember(home.Action);
        var isNamed = !string.IsNullOrEmpty(UserDataCache.Instance.UserData.GcUser?.Name);
        if (!isNamed && !UserDataCache.Instance.IsTutorial) await NameRegistration.Run(this);
        if (!await new VokPurchaseManager(this).CheckRestore()) return;
        LoadingManager.Instance.HideLoading(force: true);
        ChangeScene(SceneName.HOME, FadeType.NormalFade);
    }

    /// <summary>Two steps of the tutorial are played in the puzzle.</summary>
    async Task EnterPuzzle(int stageId)
    {
        if (await SendOrLeave(new TutorialPuzzleGameStartRequest { CountryId = RulesDefine.DEFAULT_COUNTRY, StageId = stageId }) is null) return;
        // Kept only once the server has accepted; the scene data below carries just the game type.
        PlayedStage.Keep(PuzzleGameType.Normal, stageId);
        LoadingManager.Instance.HideLoading(force: true);
        ChangeScene(SceneName.PUZZLE, new PuzzleStageData(PuzzleGameType.Normal), FadeType.NormalFade);
    }

    static void Remember(HomeFirstData action)
    {
        // An empty date leaves the stored one in place, and the flag below is only ever raised
        // here, not cleared.
        if (!string.IsNullOrEmpty(action.NextLoginBonusDate))
            Preferences.SetString(PreferencesDefine.NEXT_LOGIN_BONUS_DATE, action.NextLoginBonusDate);
        if (action.IsFanClubCancel.ToBool()) Preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, true);
    }
}
