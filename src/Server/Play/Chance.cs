namespace Server.Play;

/// <summary>Draws that need no memory.</summary>
static class Chance
{
    /// <summary>A number from 0 to 1 that is always the same for the same two.</summary>
    public static double Of(long player, long occasion)
    {
        var mixed = unchecked((ulong)player * 0x9E3779B97F4A7C15 + (ulong)occasion * 0xBF58476D1CE4E5B9);
        mixed = unchecked((mixed ^ (mixed >> 30)) * 0x94D049BB133111EB);
        return (mixed >> 11) / (double)(1L << 53);
    }
}
