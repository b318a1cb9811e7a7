using App;

namespace Homes;

/// <summary>One entry of the menu.</summary>
public sealed class MenuDialogButton : Component
{
    [Wired] CustomButton button = null!;
    [Wired] Node badge = null!;

    [Setting] public MenuType MenuType { get; set; }

    public void SetButtonCallback(Action action) => button.OnClick(action);

    public void SetEnableBadge(bool isEnable) => badge.Visible = isEnable;
}
