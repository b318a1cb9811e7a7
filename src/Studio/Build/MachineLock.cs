namespace Studio.Build;

/// <summary>Something that one process of this machine does at a time; ends with its owner.</summary>
sealed class MachineLock : IDisposable
{
    readonly Mutex mutex;

    MachineLock(Mutex mutex) => this.mutex = mutex;

    /// <summary>To be ended on the thread that has waited.</summary>
    public static MachineLock Wait(string name)
    {
        var mutex = new Mutex(initiallyOwned: false, $"Global\\{RuntimeUtility.TextToMd5(name)}");
        try
        {
            mutex.WaitOne();
        }
        catch (AbandonedMutexException)
        {
            // The process before this one was killed, and the lock is ours.
        }
        return new(mutex);
    }

    public void Dispose()
    {
        mutex.ReleaseMutex();
        mutex.Dispose();
    }
}
