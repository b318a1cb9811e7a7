/*
 * Checks the address list and the local notices on the gallery's connection page. The constructor
 * starts the gallery and taps through to that page by its title. The address test rewrites the
 * file on the test disk and taps readButton, since an edit shows after it is read again.
 */
using Engine;
using Gallery;
using DialogManager = Gallery.DialogManager;

/// <summary>The gallery's page about everything that leaves the program.</summary>
public sealed class ConnectionTests : ShellTest
{
    public ConnectionTests()
    {
        Driver.Start("Gallery");
        while (Driver.Find<Text>("pageTitle").Value != "つうしん") Driver.Tap("nextButton");
        Driver.Frames(2);
    }

    [Fact]
    public void An_edited_list_of_addresses_is_read_again_and_a_broken_one_can_be_restored()
    {
        Machine.Disk.Write(AddressTable.Path, """{ "list": [{ "label": "mine", "url": "/menu/today" }] }"""u8);
        Driver.Tap("readButton");
        Driver.Tap("mine");
        Assert.True(Driver.Find<Button>("replyButton").Interactable);

        // Empty, null and half-filled entries are skipped without an error; half has a label but
        // no address.
        Machine.Disk.Write(AddressTable.Path, """{ "list": [{ }, null, { "label": "half" }] }"""u8);
        Driver.Tap("readButton");
        Assert.False(Driver.Shows("half"));
        // JSON that breaks off leaves no old entry on the page.
        Machine.Disk.Write(AddressTable.Path, "{ \"list\": [{"u8);
        Driver.Tap("readButton");
        Assert.False(Driver.Shows("mine"));

        Driver.Tap("restoreButton");
        Driver.Run(seconds: 0.5f);
        // Restoring asks first, and the default addresses return after this tap.
        Driver.Tap("acceptButton");
        Driver.Frames(2);
        Assert.True(Driver.Shows("/notice.html"));
        Assert.False(DialogManager.Instance.IsShow);
    }

    [Fact]
    public void Notices_are_set_for_local_time_and_cleared_without_those_of_others()
    {
        Machine.Notices.Schedule("other", "", "", "", TimeSpan.FromHours(1));
        var now = Time.Device.GetLocalNow().DateTime;
        LocalNotification.Set(1, now.AddSeconds(90.5), "", "", "");
        // The same id replaces the notice set before. Both 90.5 and 90.4 seconds come out as 90,
        // so the daily flag tells which one stayed.
        LocalNotification.Set(1, now.AddSeconds(90.4), "", "", "", isRepeat: true);
        // A time already past schedules nothing.
        LocalNotification.Set(2, now.AddSeconds(-1), "", "", "");
        Assert.Equal([(3600, false), (90, true)], Machine.Notices.Scheduled.Select(static notice => (notice.After.TotalSeconds, notice.IsDaily)));

        // Removes what LocalNotification has set and leaves the notice that was scheduled directly
        // on the machine.
        LocalNotification.Clear();
        Assert.Equal("other", Assert.Single(Machine.Notices.Scheduled).Id);
    }
}
