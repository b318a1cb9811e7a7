namespace Studio.Sounds;

/// <summary>A chord by its name: "Am7", "Bb", "F#sus".</summary>
/// <param name="Root">Its key between C and B of the octave of middle C.</param>
/// <param name="Tones">Its keys in close harmony around middle C, whatever the root: so chords follow each other without jumps.</param>
sealed record Chord(int Root, int[] Tones)
{
    const int MiddleC = 60, Octave = 12, Lowest = 55;

    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["M7"] = [0, 4, 7, 11], ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9], ["sus"] = [0, 5, 7], ["dim"] = [0, 3, 6],
    };

    /// <exception cref="FormatException">There is no such chord.</exception>
    public static Chord Read(string name)
    {
        int letters = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (!Kinds.TryGetValue(name[letters..], out int[]? steps)) throw new FormatException($"{name} is no chord");
        int root = MiddleC + (Step(name[..letters]) + Octave) % Octave;
        return new(root, [.. steps.Select(step => Lowest + (root + step - Lowest) % Octave).Order()]);
    }

    /// <summary>The key of a note: "C4" is 60; sharps are written "#", flats "b".</summary>
    public static int Key(string note) => MiddleC + Step(note[..^1]) + (note[^1] - '4') * Octave;

    static int Step(string name) => "C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : name.Length > 1 && name[1] == 'b' ? -1 : 0);
}
