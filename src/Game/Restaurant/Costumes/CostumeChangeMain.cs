/*
 * Hands the scene's loading and the Android back key to the costume presenter, which does all the
 * work.
 */
namespace Game;

/// <summary>Dresses the people of the restaurants.</summary>
public sealed class CostumeChangeMain : SceneCustomBase
{
    [Wired] CostumeChangePresenter costumeChangePresenter = null!;

    protected override Task Loading() => costumeChangePresenter.Initialize();

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => costumeChangePresenter.OnAndroidBackKey();
}
