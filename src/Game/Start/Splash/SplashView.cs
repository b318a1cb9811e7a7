namespace Game;

/// <summary>The splash pictures, one after the other.</summary>
public sealed class SplashView : Component
{
    const float ShowTime = 3;
    const float ChangeTime = 0.5f;

    [Wired] Node[] splashes = null!;

    /// <summary>The first picture comes while the screen is uncovered.</summary>
    public void ShowFirst()
    {
        foreach (var splash in splashes) splash.Alpha = 0;
        splashes[0].FadeTo(1, ChangeTime);
    }

    public async Task PlaySplashAnimation()
    {
        for (var i = 0; i < splashes.Length; i++)
        {
            if (i > 0)
            {
                splashes[i - 1].FadeTo(0, ChangeTime);
                await Wait.For(splashes[i].FadeTo(1, ChangeTime));
            }
            await Wait.Seconds(ShowTime);
        }
    }
}
