namespace Game;

/// <summary>Answers the taps on the endless screen.</summary>
public sealed class EndlessStageSelectPresenter : Component
{
    [Wired] EndlessStageSelectView endlessStageSelectView = null!;
    [Wired] CustomButton helpButton = null!;
    [Wired] CustomButton exchangeButton = null!;

    public Task Initialize() => endlessStageSelectView.Initialize();

    protected override void OnCreate()
    {
        helpButton.OnClick(ShowHelp);
        exchangeButton.OnClick(() => SceneCustomBase.Go(SceneName.EXCHANGE));
    }

    static Task ShowHelp() =>
        WebViewDialog.Ask(StringDefine.ENDLESS_HELP_DIALOG_TITLE, UrlDefine.ResourceHost + UrlDefine.ENDLESS_HELP_URL + UrlDefine.UrlCache);
}
