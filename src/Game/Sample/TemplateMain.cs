namespace Game;

/// <summary>A sample of how a screen is built: the Main loads, the rest is the presenter's.</summary>
public sealed class TemplateMain : SceneCustomBase
{
    [Wired] TemplatePresenter presenter = null!;
    [Wired("list")] TemplateScrollerController templateScrollerController = null!;

    protected override Task Loading()
    {
        presenter.Initialize();
        templateScrollerController.Initialize();
        return Task.CompletedTask;
    }

    protected override void Initialize() => presenter.AskForCommand();
}
