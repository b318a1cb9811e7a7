namespace Game;

/// <summary>
/// Keeps the back key from the screen and its dialogs while something that is no dialog stands over them. Dialogs above
/// it, such as errors of requests, hear the key as ever.
/// </summary>
public static class BackKey
{
    static readonly PerLoop<List<Action>> holds = new(() => []);

    internal static bool IsHeld => holds.Value.Count > 0;

    /// <summary>Holds the key until the result is disposed.</summary>
    /// <param name="onPress">What the key does meanwhile.</param>
    public static IDisposable Hold(Action onPress)
    {
        var held = holds.Value;
        held.Add(onPress);
        return Disposable.Create(() => held.Remove(onPress));
    }

    /// <summary>Hands the key to the latest holder.</summary>
    internal static void Press() => holds.Value[^1]();
}
