namespace Gallery;

/// <summary>Makes the dialogs below it known for as long as it lives.</summary>
public sealed class DialogContainer : Component
{
    [Wired] Node background = null!;

    IReadOnlyList<IDialog> dialogList = [];

    protected override void OnCreate()
    {
        dialogList = All<IDialog>();
        foreach (var dialog in dialogList)
        {
            dialog.Background = background;
            DialogManager.Instance.Add(dialog);
        }
    }

    protected override void OnDestroy()
    {
        foreach (var dialog in dialogList) DialogManager.Instance.Remove(dialog);
    }
}
