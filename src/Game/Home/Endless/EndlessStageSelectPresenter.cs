using App;
using Puzzles;
using Shops;
using StageSelect;

namespace EndlessStageSelect;

/// <summary>Turns the taps of the endless screen into dialogs and requests for other scenes.</summary>
public sealed class EndlessStageSelectPresenter : Component
{
    [Wired] EndlessStageSelectView endlessStageSelectView = null!;

    readonly Subject<SceneChangeData> changeSceneName = new();

    public Observable<SceneChangeData> ChangeSceneName => changeSceneName;

    static DialogManager Dialogs => DialogManager.Instance;

    public async Task Initialize()
    {
        await endlessStageSelectView.Initialize();
        var start = StageStartDialog.Provide();
        start.SetCloseEvent(Dialogs.HideDialog);
        start.ShopInvitationCallback = OpenStoneShop;
        if (Dialogs.GetDialog<WebViewDialog>() is null) Dialogs.AddDialog(WebViewDialog.Create());

        endlessStageSelectView.HomeButtonEvent.Subscribe(_ => Request(SceneName.HOME)).AddTo(this);
        endlessStageSelectView.HelpButtonEvent.Subscribe(_ => ShowHelp()).AddTo(this);
        endlessStageSelectView.ExchangeButtonEvent.Subscribe(_ => Request(SceneName.EXCHANGE)).AddTo(this);
        endlessStageSelectView.CourseChosen.Subscribe(OpenCourse).AddTo(this);
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        Request(SceneName.HOME);
    }

    static void ShowHelp() => Dialogs.ShowDialog<WebViewDialog>()!.Open(
        StringDefine.ENDLESS_HELP_DIALOG_TITLE, UrlDefine.ResourceHost + UrlDefine.ENDLESS_HELP_URL + UrlDefine.UrlCache);

    static void OpenCourse(int stageId)
    {
        var start = StageStartDialog.Provide();
        start.SetStageID(stageId, PuzzleGameType.Endless);
        start.SetHeaderActive(true);
        Dialogs.ShowDialog<StageStartDialog>();
    }

    void OpenStoneShop() => Request(SceneName.SHOP, new ShopSceneData(ShopPanelType.Stone));

    void Request(string scene, object? args = null) => changeSceneName.OnNext(new(0, scene, args));
}
