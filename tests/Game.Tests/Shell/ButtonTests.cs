/*
 * Checks the pause that follows a tap on a button. The constructor opens a dialog only to get its
 * two buttons, and hangs actions on them that note each tap in a shared list. The tests then tap,
 * let time pass through the driver, and compare the list or the state of the button.
 */
using Engine;

public sealed class ButtonTests : ShellTest
{
    readonly List<string> taps = [];

    public ButtonTests()
    {
        Open("Template");
        Dialogs.ShowCommonDialog("", "", "はい", "いいえ").Forget();
        Driver.Run(seconds: 1);
        Driver.Find<CustomButton>("acceptButton").OnClick(() => taps.Add("accept"));
        Driver.Find<CustomButton>("cancelButton").OnClick(() => taps.Add("cancel"));
    }

    [Fact]
    public void A_second_tap_within_the_pause_is_dropped_on_every_button()
    {
        Driver.Tap("acceptButton");
        // The pause is common to all buttons: 0.1 seconds after the first tap neither the same
        // button nor its neighbour reacts. After 0.5 seconds more it is over.
        Driver.Run(seconds: 0.1f);
        Driver.Tap("acceptButton");
        Driver.Tap("cancelButton");
        Assert.Equal(["accept"], taps);

        Driver.Run(seconds: 0.5f);
        Driver.Tap("cancelButton");
        Assert.Equal(["accept", "cancel"], taps);
    }

    [Fact]
    public void A_button_that_its_action_has_disabled_stays_disabled()
    {
        var button = Driver.Find<CustomButton>("acceptButton");
        button.OnClick(() => button.Interactable = false);
        Driver.Tap("acceptButton");
        // A second outlasts the pause, so a button switched on again at its end would be noticed
        // here.
        Driver.Run(seconds: 1);

        Assert.False(button.Interactable);
    }

    [Fact]
    public void A_failing_action_does_not_keep_the_pause()
    {
        Driver.Find<CustomButton>("acceptButton").OnClick(() => throw new InvalidOperationException());
        Driver.Tap("acceptButton");
        Driver.Run(seconds: 1);
        Driver.Tap("cancelButton");

        Assert.Equal(["cancel"], taps);
    }
}
