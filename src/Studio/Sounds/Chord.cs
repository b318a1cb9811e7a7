namespace Studio.Sounds;

/// <summary>A chord by its name: "Am7", "Bb", "F#sus", "B7/D#" with another bass.</summary>
/// <param name="Bass">The step of its lowest tone above C, as those of the others.</param>
sealed record Chord(string Name, int Bass, int[] Steps)
{
    const int MiddleC = 60, Octave = 12, LowestBass = 30;

    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["sus"] = [0, 5, 7], ["7sus"] = [0, 5, 7, 10],
        ["dim7"] = [0, 3, 6, 9], ["5"] = [0, 7],
    };

    /// <exception cref="FormatException">There is no such chord.</exception>
    public static Chord Read(string name)
    {
        var halves = name.Split('/');
        var upper = halves[0];
        var letters = upper.Length > 1 && upper[1] is '#' or 'b' ? 2 : 1;
        if (!Kinds.TryGetValue(upper[letters..], out var steps)) throw new FormatException($"{name} is no chord");
        var root = Step(upper[..letters]);
        return new(name, Step(halves[^1][..(halves.Length > 1 ? halves[^1].Length : letters)]), Array.ConvertAll(steps, step => (root + step) % Octave));
    }

    /// <summary>The key of its bass, where a bass plays it.</summary>
    public int LowRoot => LowestBass + (Bass - LowestBass % Octave + Octave) % Octave;

    /// <summary>What the bass takes in turn with the root. A chord with another bass need not have its fifth: there it is the next tone above.</summary>
    public int LowFifth
    {
        get
        {
            var fifth = LowRoot + 7;
            while (!Has(fifth)) fifth++;
            return fifth > LowestBass + Octave + 3 ? fifth - Octave : fifth;
        }
    }

    public bool Has(int key) => Steps.Contains(key % Octave);

    /// <summary>
    /// The tones in close harmony, as near as they can be to the chord before, and below the tune: so chords follow each other
    /// without jumps and leave the tune free.
    /// </summary>
    public int[] Near(int[] before, int ceiling)
    {
        const int lowest = 46, highest = 64, middle = 57;
        return Enumerable.Range(lowest, highest - lowest).Where(Has).Select(low => Steps.Select(step => low + (step - low % Octave + Octave) % Octave).Order().ToArray()).MinBy(Cost)!;

        float Cost(int[] tones) =>
            tones.Average(tone => before.Length == 0 ? 0f : before.Min(other => Math.Abs(other - tone)))
            + 0.15f * Math.Abs((float)tones.Average() - middle) + 4 * Math.Max(0, tones[^1] - ceiling);
    }

    /// <summary>The key of a note: "C4" is 60; sharps are written "#", flats "b".</summary>
    public static int Key(string note) => MiddleC + Step(note[..^1]) % Octave + (note[^1] - '4') * Octave;

    static int Step(string name) => ("C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : name.Length > 1 && name[1] == 'b' ? -1 : 0) + Octave) % Octave;
}
