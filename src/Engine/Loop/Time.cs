namespace Engine;

/// <summary>The clocks of the running loop: game time can be stretched, real time cannot.</summary>
public static class Time
{
    public static float Delta => Loop.Current.Delta;
    public static double Now => Loop.Current.GameClock.Now;
    public static float RealDelta => Loop.Current.RealDelta;
    public static double RealNow => Loop.Current.DeviceClock.Now;
    public static long FrameCount => Loop.Current.FrameCount;

    /// <summary>How fast game time runs; 0 stands still.</summary>
    public static float Scale { get => Loop.Current.TimeScale; set => Loop.Current.TimeScale = Math.Max(0, value); }

    public static TimeProvider Game => Loop.Current.GameClock;

    /// <summary>Real time and the wall clock.</summary>
    public static TimeProvider Device => Loop.Current.DeviceClock;
}
