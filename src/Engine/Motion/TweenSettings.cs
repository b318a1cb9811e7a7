namespace Engine;

/// <summary>How a tween or sequence runs and who hears of it.</summary>
public static class TweenSettings
{
    public static T Delay<T>(this T tween, float seconds) where T : Tween
    {
        tween.SetDelay(seconds);
        return tween;
    }

    /// <summary>Over the whole way, also that of a sequence.</summary>
    public static T Ease<T>(this T tween, Ease ease) where T : Tween
    {
        tween.SetEase(ease);
        return tween;
    }

    /// <summary>Runs n times from the start; no number = for ever.</summary>
    public static T Loop<T>(this T tween, int times = 0) where T : Tween
    {
        tween.SetPasses(times, back: false);
        return tween;
    }

    /// <summary>Runs there and back n times; no number = for ever.</summary>
    public static T LoopBack<T>(this T tween, int times = 0) where T : Tween
    {
        tween.SetPasses(times, back: true);
        return tween;
    }

    /// <summary>Not stretched with the game's time.</summary>
    public static T RealTime<T>(this T tween) where T : Tween
    {
        tween.SetRealTime();
        return tween;
    }

    public static T Started<T>(this T tween, Action action) where T : Tween
    {
        tween.Listen(onStarted: action);
        return tween;
    }

    public static T Stepped<T>(this T tween, Action action) where T : Tween
    {
        tween.Listen(onStepped: action);
        return tween;
    }

    /// <summary>At its end; not when it was stopped.</summary>
    public static T Done<T>(this T tween, Action action) where T : Tween
    {
        tween.Listen(onDone: action);
        return tween;
    }

    /// <summary>Also when it was stopped.</summary>
    public static T Ended<T>(this T tween, Action action) where T : Tween
    {
        tween.Listen(onEnded: action);
        return tween;
    }
}
