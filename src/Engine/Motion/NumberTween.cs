namespace Engine;

/// <summary>Hands a number to a callback.</summary>
sealed class NumberTween(float from, float to, float seconds, Action<float> set, Ease ease) : Tween(null, seconds, ease)
{
    private protected override void Write(float share) => set(share == 1 ? to : from + (to - from) * share);
}
