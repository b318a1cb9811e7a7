namespace Game;

/// <summary>Shows every figure of the game in every costume, model and animation.</summary>
public sealed class ModelCheckMain : SceneCustomBase
{
    [Wired] ModelCheckPresenter presenter = null!;

    protected override Task Loading()
    {
        presenter.Initialize();
        return Task.CompletedTask;
    }

    protected override void Initialize() { }
}
