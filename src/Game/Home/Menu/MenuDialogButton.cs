namespace Game;

/// <summary>One entry of the menu. Its template names the scene or the dialog it opens; what names neither is home's own affair.</summary>
public sealed class MenuDialogButton : Component
{
    [Wired] CustomButton button = null!;
    [Wired] Node badge = null!;

    [Setting] public MenuType MenuType { get; set; }

    [Setting] public string? Scene { get; set; }

    /// <summary>A dialog that needs nothing to be told, by its template.</summary>
    [Setting] public string? Dialog { get; set; }

    public void SetButtonCallback(Func<Task> action) => button.OnClick(action);

    public void SetEnableBadge(bool isEnable) => badge.Visible = isEnable;
}
