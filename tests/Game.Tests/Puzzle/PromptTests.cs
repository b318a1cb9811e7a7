using System.Numerics;
using Engine;
using Gallery;

/// <summary>Effects of the puzzle that stand on any canvas.</summary>
public sealed class PromptTests : IDisposable
{
    readonly Driver driver = new(new TestMachine(), typeof(GalleryMain).Assembly);

    public void Dispose() => driver.Dispose();

    [Fact]
    public void The_request_for_a_tap_stays_until_one_comes()
    {
        var request = Show<TapStartPerformer>("Puzzle/TapStart");
        var run = request.Run();
        driver.Run(seconds: 5);
        Assert.True(request.Node.IsShown);
        driver.Tap(Vector2.Zero);
        Assert.False(run.IsCompleted);
        driver.Run(seconds: 0.5f);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.False(request.Node.IsShown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_light_flickers_and_throws_sparks_only_in_a_fever(bool isFever)
    {
        var trance = Show<GimmickTrancePerformer>("Puzzle/GimmickTrance");
        var run = trance.Run(isFever);
        var (flare, sparks) = (trance.Find("flare")!, trance.All<Particles>());
        driver.Run(seconds: 0.5f);
        var seen = new List<double>();
        for (var i = 0; i < 6; i++)
        {
            driver.Run(seconds: 0.2f);
            seen.Add(Math.Round(flare.Alpha, 1));
            if (i == 3) Assert.All(sparks, grains => Assert.Equal(isFever, grains.IsAlive));
        }
        Assert.Equal([1, 0.4, 1, 0.4, 1, 0], seen);
        Assert.False(run.IsCompleted);
        driver.Run(seconds: 0.25f);
        Assert.True(run.IsCompletedSuccessfully);
        Assert.False(flare.IsShown);
    }

    static T Show<T>(string template) where T : Component
    {
        var canvas = new Node("canvas");
        canvas.Add<Canvas>();
        return Resources.Template<T>(template)!.Copy(canvas);
    }
}
