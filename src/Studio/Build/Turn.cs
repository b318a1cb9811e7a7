namespace Studio.Build;

/// <summary>Something that one process of this machine does at a time; ends with its owner.</summary>
sealed class Turn : IDisposable
{
    readonly Mutex mutex;

    Turn(Mutex mutex) => this.mutex = mutex;

    /// <summary>To be ended on the thread that has waited.</summary>
    public static Turn Wait(string name)
    {
        var mutex = new Mutex(initiallyOwned: false, $"Global\\{RuntimeUtility.TextToMd5(name)}");
        try
        {
            mutex.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // The process before this one was killed, and the turn is ours.
        }
        return new(mutex);
    }

    public void Dispose()
    {
        mutex.ReleaseMutex();
        mutex.Dispose();
    }
}
