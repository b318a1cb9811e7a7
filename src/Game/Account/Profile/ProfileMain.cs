namespace Game;

/// <summary>Who the player is, and how far they have come.</summary>
public sealed class ProfileMain : SceneCustomBase
{
    [Wired] ProfilePresenter profilePresenter = null!;

    protected override Task Loading()
    {
        profilePresenter.Initialize();
        return Task.CompletedTask;
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => HomeButton.Press();
}
