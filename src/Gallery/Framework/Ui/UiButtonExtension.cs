using System.Diagnostics.CodeAnalysis;

namespace Gallery;

public static class UiButtonExtension
{
    /// <summary>Lets an action follow on a long press of the button, once however often it is given.</summary>
    [return: NotNullIfNotNull(nameof(button))]
    public static LongPressButton? OnLongPress(this Button? button, Action action)
    {
        if (button is null) return null;
        var press = button.Get<LongPressButton>() ?? button.Node.Add<LongPressButton>();
        press.LongPressed -= action;
        press.LongPressed += action;
        return press;
    }
}
