namespace Studio.Sounds;

/// <summary>Some bars with their chords, the voices written for them, and who plays what.</summary>
sealed class Section(string name)
{
    public const string Tune = "tune";

    public string Name => name;

    /// <summary>One or two chords for each bar.</summary>
    public Chord[][] Chords { get; set; } = [];

    /// <summary>Notes in eighths; "-" holds one, "." is a rest.</summary>
    public Dictionary<string, string[]> Voices { get; } = [];

    /// <summary>By the names of the parts.</summary>
    public Dictionary<string, Line> Lines { get; } = [];

    /// <summary>How hard all play, in percent.</summary>
    public int Force { get; set; } = 100;

    public Section Copy(string copy, bool withLines)
    {
        var section = new Section(copy) { Chords = Chords, Force = withLines ? Force : 100 };
        foreach (var (voice, notes) in Voices) section.Voices[voice] = notes;
        if (withLines)
            foreach (var (part, line) in Lines) section.Lines[part] = line;
        return section;
    }
}
