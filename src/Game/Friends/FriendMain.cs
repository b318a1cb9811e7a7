namespace Game;

/// <summary>The player's friends, requests in both directions, and the search for others.</summary>
public sealed class FriendMain : SceneCustomBase
{
    [Wired] FriendPresenter friendPresenter = null!;

    protected override Task Loading() => friendPresenter.Initialize();

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => HomeButton.Press();
}
