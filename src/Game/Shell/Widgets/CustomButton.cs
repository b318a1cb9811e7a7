namespace Game;

/// <summary>The button of all screens: sounds when tapped, and pauses all buttons for a moment.</summary>
public sealed class CustomButton : Button
{
    public const int SHORT_DELAY_TIME = 300;
    public const int NORMAL_DELAY_TIME = 500;
    public const int LONG_DELAY_TIME = 700;

    const string DisabledLabel = "onOff";
    const float PaleIcon = 0.45f;

    (Color Color, Outline? Outline)? usualLabel;
    double lockEnd;

    [Setting] public SeButtonType SeType { get; set; }
    [Setting] public ButtonDelayType ButtonDelayType { get; set; } = ButtonDelayType.Normal;

    /// <summary>Tapped a moment ago.</summary>
    internal bool IsLocked => Time.RealNow < lockEnd;

    public static int GetDelayTime(ButtonDelayType type) => type switch
    {
        ButtonDelayType.Short => SHORT_DELAY_TIME,
        ButtonDelayType.Long => LONG_DELAY_TIME,
        _ => NORMAL_DELAY_TIME,
    };

    /// <summary>Pauses all buttons and the back key.</summary>
    public static void StaticDelay(ButtonDelayType type = ButtonDelayType.Normal) => ButtonLock.Instance.Block(GetDelayTime(type));

    public static void CancelBlock() => ButtonLock.Instance.Unblock();

    public static bool IsBlock() => ButtonLock.Instance.IsBlock;

    public int GetDelayTime() => GetDelayTime(ButtonDelayType);

    public void OnClickSe()
    {
        if (SeType == SeButtonType.Normal) SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        else if (SeType == SeButtonType.Repudiation) SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
    }

    public void SetText(string text)
    {
        if (Label is { } label) label.Value = text;
    }

    /// <summary>Pauses this button and all others; whether it is interactable is another matter.</summary>
    internal void Delay()
    {
        lockEnd = Time.RealNow + GetDelayTime() / 1000.0;
        StaticDelay(ButtonDelayType);
    }

    protected override void OnCreate() => State.Subscribe(ShowState).AddTo(this);

    /// <summary>Lettering has the outline of the picture below it, and an icon beside it pales with it.</summary>
    void ShowState(ButtonState state)
    {
        if (state == ButtonState.Disabled == usualLabel.HasValue || Label is not { } label) return;
        if (Find<Image>("icon") is { } icon) icon.Node.Alpha = usualLabel is null ? PaleIcon : 1;
        if (usualLabel is { } usual)
        {
            (label.Color, label.Outline) = usual;
            usualLabel = null;
            return;
        }
        usualLabel = (label.Color, label.Outline);
        label.Style = DisabledLabel;
    }
}
