namespace Game;

/// <summary>Answers the taps on the endless screen.</summary>
public sealed class EndlessStageSelectPresenter : Component
{
    [Wired] EndlessStageSelectView endlessStageSelectView = null!;

    public async Task Initialize()
    {
        await endlessStageSelectView.Initialize();
        endlessStageSelectView.HomeButtonEvent.Subscribe(_ => Go(SceneName.HOME)).AddTo(this);
        endlessStageSelectView.HelpButtonEvent.Subscribe(_ => ShowHelp().Forget()).AddTo(this);
        endlessStageSelectView.ExchangeButtonEvent.Subscribe(_ => Go(SceneName.EXCHANGE)).AddTo(this);
        endlessStageSelectView.CourseChosen.Subscribe(stageId => StageStartDialog.Ask(stageId, PuzzleGameType.Endless).Forget()).AddTo(this);
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        Go(SceneName.HOME);
    }

    static Task ShowHelp() =>
        WebViewDialog.Ask(StringDefine.ENDLESS_HELP_DIALOG_TITLE, UrlDefine.ResourceHost + UrlDefine.ENDLESS_HELP_URL + UrlDefine.UrlCache);

    static void Go(string scene) => SceneCustomBase.Go(scene).Forget();
}
