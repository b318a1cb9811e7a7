namespace Game;

/// <summary>One tab with its two looks and its badge.</summary>
public sealed class TabButtonController : Component
{
    [Wired] CustomButton button = null!;
    [Wired] Node active = null!;
    [Wired] Node inactive = null!;
    [Wired] Node badge = null!;

    public bool IsActive => active.Visible;
    public bool IsBadgeEnabled => badge.Visible;

    public void BindOnClick(Action action) => button.OnClick(action);

    public void SetActive(bool isActive)
    {
        active.Visible = isActive;
        inactive.Visible = !isActive;
    }

    public void SetBadge(bool isEnable) => badge.Visible = isEnable;

    protected override void OnCreate()
    {
        SetActive(false);
        SetBadge(false);
    }
}
