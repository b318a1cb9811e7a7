namespace Game;

/// <summary>Leads from any screen back to the home screen.</summary>
public sealed class HomeButton : Component
{
    /// <summary>The back key does the same, on every screen that has nothing else to go back to.</summary>
    public static void Press()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        SceneCustomBase.Go(SceneName.HOME).Forget();
    }

    protected override void OnCreate() => Get<CustomButton>().OnClick(() => SceneCustomBase.Go(SceneName.HOME));
}
