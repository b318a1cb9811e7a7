/*
 * Plays the gallery as a user would, by taps and drags on a Driver, and reads the outcome from
 * page titles and shown nodes. Two of the tests also collect error lines from the static
 * Log.Written event. They subscribe before the driver exists, so errors during start count too,
 * and unsubscribe before they check the list.
 */
using Engine;
using Gallery;

public sealed class GalleryTests
{
    [Fact]
    public void The_whole_gallery_runs_without_an_error_and_its_steady_frames_allocate_nothing()
    {
        var errors = new List<string>();
        Log.Written += Remember;
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);
        driver.Start("Gallery");
        var first = driver.Find<Text>("pageTitle").Value;
        var allocated = new List<string>();
        // Walks forward until the first title comes round again, so a new page is covered without
        // a change here.
        do
        {
            driver.Run(seconds: 10);
            // Ten seconds let the page settle before it is measured. The title is kept beside the
            // number so that a failure names its page.
            allocated.Add($"{driver.Find<Text>("pageTitle").Value} {driver.LeastFrameBytes()}");
            driver.Tap("nextButton");
        }
        while (driver.Find<Text>("pageTitle").Value != first);
        Log.Written -= Remember;

        // The blank before the zero matters: without it 10 or 200 would pass as well.
        Assert.All(allocated, static page => Assert.EndsWith(" 0", page));
        Assert.Equal("", string.Join('\n', errors));

        void Remember(LogLevel level, string line)
        {
            if (level == LogLevel.Error) errors.Add(line);
        }
    }

    [Theory]
    [InlineData("btnOK")]
    [InlineData("btnClose")]
    public void The_notice_of_full_slots_closes_and_comes_again(string button)
    {
        var errors = new List<string>();
        Log.Written += Remember;
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);
        driver.Start("Gallery");
        // The second round proves that closing leaves the notice fit to be opened again.
        for (var i = 0; i < 2; i++)
        {
            driver.Tap("noSlotButton");
            Assert.True(driver.Find("noOpenSlot").IsShown);
            driver.Tap(button);
            Assert.False(driver.Find("noOpenSlot").IsShown);
        }
        Log.Written -= Remember;
        Assert.Empty(errors);

        void Remember(LogLevel level, string line)
        {
            if (level == LogLevel.Error) errors.Add(line);
        }
    }

    [Theory]
    [InlineData(-80, "previousButton")]
    [InlineData(80, "nextButton")]
    public void A_flick_along_the_awning_turns_the_page(float way, string back)
    {
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);
        driver.Start("Gallery");
        var first = driver.Find<Text>("pageTitle").Value;
        // The same drag at a height of 400 misses the awning and must leave the page alone; only
        // the one at 600 turns it.
        driver.Drag(new(0, 400), new(way, 400));
        Assert.Equal(first, driver.Find<Text>("pageTitle").Value);

        driver.Drag(new(0, 600), new(way, 600));
        Assert.NotEqual(first, driver.Find<Text>("pageTitle").Value);
        // A drag to the left goes forward, so previousButton leads back, and the other way round.
        driver.Tap(back);
        Assert.Equal(first, driver.Find<Text>("pageTitle").Value);
    }
}
