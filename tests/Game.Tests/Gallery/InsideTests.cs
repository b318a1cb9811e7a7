/*
 * Operates the page on bound values and shared bundles by its stepper cards and reads the numbers
 * they show. The constructor pages forward to it by title and lets it run for a second, so each
 * test starts from the page's first state.
 */
using Engine;
using Gallery;

/// <summary>The page that shows the framework's inner workings to those who are new to it.</summary>
public sealed class InsideTests : IDisposable
{
    readonly Driver driver = new(new TestMachine(), typeof(GalleryMain).Assembly);

    /// <summary>
    /// The loop ends only when the title matches, so renaming the page makes these tests hang
    /// rather than fail.
    /// </summary>
    public InsideTests()
    {
        driver.Start("Gallery");
        while (driver.Find<Text>("pageTitle").Value != "しくみ") driver.Tap("nextButton");
        driver.Run(seconds: 1);
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_sentence_follows_the_values_while_they_are_bound()
    {
        Step(1, "more");
        Assert.Equal("カレーを 3にんまえ、つよさ 1.5で つくります。", driver.Find<Text>("sentence").Value);
        driver.Tap(driver.Find("bindToggle").ScreenRect.Center);
        // Unbound, the card falls back to its own 2 and counts to 4 alone, while the sentence
        // keeps the bound 3. Binding again brings the 3 back to the card.
        Assert.Equal("2", ValueOf(1));
        Step(1, "more");
        Step(1, "more");
        Assert.Equal("4", ValueOf(1));
        Assert.Contains("3にんまえ", driver.Find<Text>("sentence").Value);
        driver.Run(seconds: 1);
        driver.Tap(driver.Find("bindToggle").ScreenRect.Center);
        Assert.Equal("3", ValueOf(1));
    }

    [Fact]
    public void A_shared_bundle_closes_with_the_last_that_needs_it_and_the_page_gives_all_back()
    {
        const int Chazuke = 3, Ramen = 4, Tableware = 5;
        Step(Ramen, "more");
        Step(Ramen, "more");
        // The tableware count is the sum of both dishes that need it: 1 + 2 = 3, and later 0 + 1 =
        // 1.
        Assert.Equal(("1", "2", "3"), (ValueOf(Chazuke), ValueOf(Ramen), ValueOf(Tableware)));
        Step(Chazuke, "less");
        Step(Ramen, "less");
        Assert.Equal(("0", "1", "1"), (ValueOf(Chazuke), ValueOf(Ramen), ValueOf(Tableware)));
        driver.Tap("nextButton");
        driver.Frames(2);
        Assert.Null(UResources.GetLoadedAssetBundle("tableware"));
    }

    /// <summary>
    /// Cards are known by their place among all steppers in the scenes, so a stepper added before
    /// them shifts every index used here.
    /// </summary>
    static Stepper CardOf(int index) => Scenes.AllOf<Stepper>()[index];

    static string ValueOf(int index) => CardOf(index).Find<Text>("valueText")!.Value;

    void Step(int card, string way)
    {
        driver.Tap(CardOf(card).Find($"{way}Button")!.ScreenRect.Center);
        driver.Frames(3);
    }
}
