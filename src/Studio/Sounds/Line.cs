namespace Studio.Sounds;

/// <summary>What a part plays in a section: a voice that the section has written down, or patterns taken in turn bar by bar.</summary>
/// <param name="Fill">The pattern of the last bar, if that is another.</param>
/// <param name="Shift">In semitones.</param>
sealed record Line(string? Voice, string[] Patterns, string? Fill, int Shift)
{
    /// <summary>The pattern of a bar.</summary>
    public string PatternOf(int bar, int bars) => Fill is not null && bar == bars - 1 ? Fill : Patterns[bar % Patterns.Length];
}
