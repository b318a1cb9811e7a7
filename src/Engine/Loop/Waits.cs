namespace Engine;

/// <summary>Waits on the frame loop, bound to one life: when it ends, they end with a cancellation.</summary>
public sealed class Waits(CancellationToken gone)
{
    bool isBound;

    public CancellationToken Gone => gone;

    /// <summary>Until the next frame's awaits.</summary>
    public Task Frame() => Frames(1);

    public Task Frames(int count) => count <= 0 ? Task.CompletedTask : Bind() ?? Waiting.Frames(this, count);

    /// <summary>Game time.</summary>
    public Task Seconds(float seconds) => seconds <= 0 ? Task.CompletedTask : Bind() ?? Waiting.Seconds(this, seconds);

    public Task RealSeconds(float seconds) => seconds <= 0 ? Task.CompletedTask : Bind() ?? Waiting.RealSeconds(this, seconds);

    /// <summary>Tests at once, then once a frame.</summary>
    public Task Until(Func<bool> test) => Bind() ?? (test() ? Task.CompletedTask : Waiting.Until(this, test));

    /// <summary>The stream's next event.</summary>
    public Task<T> For<T>(Observable<T> stream) => stream.FirstAsync(gone);

    /// <summary>Until it has ended, was stopped or has lost its node.</summary>
    public Task For(Motion motion) => Bind() ?? (motion.IsRunning ? Waiting.End(this, motion) : Task.CompletedTask);

    public async Task For(Task task)
    {
        await (Bind() ?? (task.IsCompleted ? Task.CompletedTask : Waiting.End(this, task)));
        await task;
    }

    public async Task<T> For<T>(Task<T> task)
    {
        await For((Task)task);
        return await task;
    }

    static Waiting Waiting => Loop.Current.Waiting;

    /// <summary>A cancelled task if the life is over.</summary>
    Task? Bind()
    {
        if (gone.IsCancellationRequested) return Task.FromCanceled(gone);
        if (isBound || !gone.CanBeCanceled) return null;
        isBound = true;
        gone.Register(static waits => Waiting.Cancel((Waits)waits!), this);
        return null;
    }
}
