namespace Game;

public static class UiButtonExtension
{
    const int PUSHED_AFTER_DELAY = 300;

    /// <summary>
    /// Gives the button its one action, with sound and pause. Taps on any button within the pause are dropped.
    /// </summary>
    public static void OnClick(this CustomButton? button, Action action)
    {
        if (button is null) return;
        button.Clicked.Clear();
        button.Clicked.Add(() =>
        {
            var buttons = ButtonLock.Instance;
            if (buttons.IsBlock || buttons.IsProgress || button.IsLocked || !TapGuard.Takes(button.Node)) return;
            buttons.BeginClick(PUSHED_AFTER_DELAY);
            button.Delay();
            button.OnClickSe();
            action();
        });
    }

    /// <summary>The same for an action that goes on after the tap; its failure is logged.</summary>
    public static void OnClick(this CustomButton? button, Func<Task> action) => button.OnClick(() => action().Forget());

    /// <summary>Lets a list be heard when it is tapped, and when something is chosen there.</summary>
    public static void AddSounds(this DropDown list) => list.Pointer.Clicked.AsUnitObservable().Merge(list.Changed.AsUnitObservable())
        .Subscribe(static _ => SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03)).AddTo(list);

    /// <summary>Gives the button an action for the second of two quick taps.</summary>
    public static void OnDoubleClick(this CustomButton? button, Action action, float doubleClickTime = 0.3f)
    {
        if (button is null) return;
        var lastClickTime = double.NegativeInfinity;
        button.Clicked.Clear();
        button.Clicked.Add(() =>
        {
            if (Time.Now - lastClickTime >= doubleClickTime)
            {
                lastClickTime = Time.Now;
                return;
            }
            button.OnClickSe();
            action();
        });
    }
}
