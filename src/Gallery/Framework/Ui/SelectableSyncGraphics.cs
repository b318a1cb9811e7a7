namespace Gallery;

/// <summary>Lets every <see cref="SyncGraphic"/> below its node follow the state of the button there.</summary>
public sealed class SelectableSyncGraphics : Component
{
    protected override void OnCreate()
    {
        if (Get<Button>() is not { } button)
        {
            Enabled = false;
            return;
        }
        var graphics = All<SyncGraphic>();
        button.State.Subscribe(state =>
        {
            foreach (var graphic in graphics) graphic.Show(state);
        }).AddTo(this);
    }
}
