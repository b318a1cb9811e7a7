namespace Game;

/// <summary>The courses of the endless mode.</summary>
public sealed class EndlessStageSelectMain : SceneCustomBase
{
    [Wired] EndlessStageSelectPresenter endlessStageSelectPresenter = null!;

    protected override Task Loading() => endlessStageSelectPresenter.Initialize();

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => HomeButton.Press();
}
