namespace Engine;

public static class TaskExtensions
{
    /// <summary>Starts what nobody awaits; failures are logged, plain cancellation is silent.</summary>
    public static void Forget(this Task task)
    {
        if (!task.IsCompletedSuccessfully) Watch(task);
    }

    /// <summary>Ends the subscription with the component.</summary>
    public static T AddTo<T>(this T subscription, Component owner) where T : IDisposable
    {
        owner.Own(subscription);
        return subscription;
    }

    static async void Watch(Task task)
    {
        try
        {
            await task;
        }
        catch (Exception e)
        {
            // What is derived from a cancellation carries a meaning of its own and is a failure.
            if (e.GetType() != typeof(OperationCanceledException) && e.GetType() != typeof(TaskCanceledException))
                Log.Error(e.ToString());
        }
    }
}
