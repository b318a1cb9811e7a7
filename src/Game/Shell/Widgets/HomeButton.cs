namespace Game;

/// <summary>Leads from any screen back to the home screen.</summary>
public sealed class HomeButton : Component
{
    protected override void OnCreate() => Get<CustomButton>().OnClick(() => SceneCustomBase.Go(SceneName.HOME));
}
