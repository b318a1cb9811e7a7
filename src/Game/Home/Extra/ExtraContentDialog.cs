namespace Game;

/// <summary>Offers what there is beside the stages.</summary>
public sealed class ExtraContentDialog : DialogBase
{
    [Wired] CustomButton eventButton = null!;

    bool isEvent;

    /// <summary>True when the player chooses the event.</summary>
    public static async Task<bool> Ask() => (await DialogManager.Instance.ShowDialog<ExtraContentDialog>("Extra/Prefabs/Dialog/ExtraContentDialog")).isEvent;

    protected override void OnCreate()
    {
        base.OnCreate();
        eventButton.OnClick(() =>
        {
            isEvent = true;
            Hide();
        });
    }
}
