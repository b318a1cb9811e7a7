namespace Game;

public static class FloatExtensions
{
    /// <summary>The default in place of what is infinite or no number.</summary>
    public static float GetValueOrDefault(this float self, float defaultValue = 0) => float.IsFinite(self) ? self : defaultValue;
}
