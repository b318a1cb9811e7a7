/*
 * Time moves only through Advance, and timers that have become due fire when the loop calls Run. A
 * queue ordered by due time gets an entry for each arming; Change and Dispose leave old entries in
 * it, and Next discards them when their time differs from the timer's Due. The lock covers the
 * queue and the timers' times, while callbacks run outside it and may change timers themselves.
 */
namespace Engine;

/// <summary>One clock of the loop as a .NET time provider. Its timers fire in the awaits step; it may be asked on any thread.</summary>
sealed class LoopClock(Func<DateTimeOffset> utcNow) : TimeProvider
{
    readonly Lock access = new();
    readonly PriorityQueue<Timer, double> timers = new();
    double now;

    public double Now => Volatile.Read(ref now);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => (long)(Now * TimeSpan.TicksPerSecond);
    public override DateTimeOffset GetUtcNow() => utcNow();

    public void Advance(double seconds) => Volatile.Write(ref now, now + seconds);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    /// <summary>Fires what is due; false if nothing was.</summary>
    public bool Run()
    {
        var any = false;
        while (Next() is { } timer)
        {
            any = true;
            try { timer.Fire(); }
            catch (Exception e) { Log.Error(e.ToString()); }
        }
        return any;
    }

    Timer? Next()
    {
        lock (access)
        {
            while (timers.TryPeek(out var timer, out var due) && due <= now + Waiting.Tolerance)
            {
                timers.Dequeue();
                // Set for 2 and then changed to 5, a timer has two entries; the one for 2 is
                // passed over.
                if (timer.Due != due) continue;
                // Counted from the due time, not from now, so late frames cause no drift: due at 1
                // with a period of 0.5, at 2.1 it fires for 1, 1.5 and 2 in one Run and waits for
                // 2.5.
                timer.Due = timer.Period > 0 ? due + timer.Period : null;
                if (timer.Due is { } next) timers.Enqueue(timer, next);
                return timer;
            }
            return null;
        }
    }

    sealed class Timer(LoopClock clock, TimerCallback callback, object? state) : ITimer
    {
        /// <summary>When it fires next; entries of the queue with another time are out of date.</summary>
        public double? Due { get; set; }
        public double Period { get; private set; }

        public void Fire() => callback(state);

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock.access)
            {
                // An infinite period is negative and becomes 0, which means firing once.
                Period = Math.Max(0, period.TotalSeconds);
                // A negative time, such as Timeout.InfiniteTimeSpan, disarms the timer.
                Due = dueTime < TimeSpan.Zero ? null : clock.now + dueTime.TotalSeconds;
                if (Due is { } due) clock.timers.Enqueue(this, due);
                return true;
            }
        }

        public void Dispose()
        {
            lock (clock.access) Due = null;
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
