using Engine;

public sealed class BirthdayTests : ShellTest
{
    static readonly DateTime Now = new(2026, 4, 15);

    readonly List<DateTime> sent = [];
    bool isTaken;

    bool CanSend => Driver.Find<CustomButton>("editButton").Interactable;

    /// <summary>The present month is the last that can be given, by the server's clock.</summary>
    [Fact]
    public void A_month_can_be_sent_when_both_lists_have_been_touched_and_it_has_begun()
    {
        Open("Template");
        UtilDateTime.SetServerDateDiff(Now);
        var asked = BirthdayInputDialog.Ask(month =>
        {
            sent.Add(month);
            return Task.FromResult(isTaken);
        });
        Driver.Run(seconds: 1);
        Choose("yearDropdown", Now.Year - 1900);
        Assert.False(CanSend);
        Choose("monthDropdown", Now.Month);
        Assert.False(CanSend);
        Assert.True(Driver.Shows("cautionTextObject"));
        Choose("monthDropdown", Now.Month - 1);
        Assert.True(CanSend);

        Driver.Tap("editButton");
        Driver.Run(seconds: 1);
        Assert.False(asked.IsCompleted);
        isTaken = true;
        Driver.Tap("editButton");
        Driver.Finish(asked);
        Assert.Equal([new(2026, 4, 1), new(2026, 4, 1)], sent);
    }

    void Choose(string name, int value)
    {
        Driver.Tap(name);
        Driver.Frames(2);
        var list = Driver.Find<DropDown>(name);
        list.Close();
        list.Value = value;
        Driver.Frames(2);
    }
}
