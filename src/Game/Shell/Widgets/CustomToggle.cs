namespace Game;

/// <summary>A switch with a caption for each state.</summary>
public sealed class CustomToggle : Component
{
    const float ChangeTime = 0.12f;

    [Wired] CustomButton button = null!;
    [Wired] Node onLook = null!;
    [Wired] Text onText = null!;
    [Wired] Text offText = null!;

    public bool IsActive { get; private set; }

    /// <summary>Sets the switch up and reports its state at once, then after each tap.</summary>
    public void Initialize(Action<bool> callback, bool isActive, string activeText = "ON", string disableText = "OFF")
    {
        onText.Value = activeText;
        offText.Value = disableText;
        button.SeType = SeButtonType.None;
        button.OnClick(() => ChangeSlider(!IsActive, callback));
        ChangeSlider(isActive, callback, isPlaySe: false);
        onLook.Alpha = isActive ? 1 : 0;
    }

    /// <summary>Shows a state and reports it.</summary>
    public void ChangeSlider(bool isActive, Action<bool> callback, bool isPlaySe = true)
    {
        IsActive = isActive;
        onLook.FadeTo(isActive ? 1 : 0, ChangeTime).RealTime();
        callback(isActive);
        if (isPlaySe) SoundManager.Instance.PlaySE(isActive ? SeName.SE_BUTTON_POSITIVE03 : SeName.SE_BUTTON_NEGATIVE03);
    }
}
