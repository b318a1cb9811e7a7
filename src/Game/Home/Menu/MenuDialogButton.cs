using App;

namespace Homes;

/// <summary>One entry of the menu.</summary>
public sealed class MenuDialogButton : Component
{
    const float AlphaOfPreparing = 0.65f;

    [Wired] CustomButton button = null!;
    [Wired] Node badge = null!;

    [Setting] public MenuType MenuType { get; set; }

    public void SetButtonCallback(Action action) => button.OnClick(action);

    /// <summary>What is still in preparation stands back.</summary>
    public void SetReady(bool isReady) => button.Node.Alpha = isReady ? 1 : AlphaOfPreparing;

    public void SetEnableBadge(bool isEnable) => badge.Visible = isEnable;
}
