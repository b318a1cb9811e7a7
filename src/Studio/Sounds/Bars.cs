namespace Studio.Sounds;

/// <summary>The harmony of a section, eighth by eighth.</summary>
sealed class Bars
{
    const int Highest = 69;

    readonly Chord next;
    readonly int stepsOfABar;
    readonly int[][] hands;
    readonly int[] tune;

    /// <param name="next">The chord that follows the section.</param>
    /// <param name="hand">The keys that were held last; the last ones of this section afterwards.</param>
    public Bars(Section section, Chord next, int stepsOfABar, ref int[] hand)
    {
        (Section, this.next, this.stepsOfABar) = (section, next, stepsOfABar);
        tune = [.. section.Voices[Section.Tune].Where(note => note is not ("-" or ".")).Select(Chord.Key)];
        hands = new int[section.Chords.Length * stepsOfABar][];
        for (var step = 0; step < hands.Length; step++)
        {
            if (step % stepsOfABar == 0 || ChordAt(step) != ChordAt(step - 1)) hand = ChordAt(step).Near(hand, Ceiling(step));
            hands[step] = hand;
        }
    }

    public Section Section { get; }

    public int[] HandAt(int step) => hands[step];

    public Chord ChordAt(int step)
    {
        if (step >= hands.Length) return next;
        var bar = Section.Chords[step / stepsOfABar];
        return bar[step % stepsOfABar * bar.Length / stepsOfABar];
    }

    /// <summary>The key beside another one that belongs to the tune's scale.</summary>
    public int Neighbour(int key, bool isBelow)
    {
        var side = isBelow ? -1 : 1;
        return tune.Any(other => (other - key - 2 * side) % 12 == 0) ? key + 2 * side : key + side;
    }

    /// <summary>Just below the deepest note that the tune has while the chord of a step sounds.</summary>
    int Ceiling(int step)
    {
        var notes = Section.Voices[Section.Tune];
        var lowest = Highest;
        for (var i = step; i < hands.Length && i / stepsOfABar == step / stepsOfABar && ChordAt(i) == ChordAt(step); i++)
            if (i < notes.Length && notes[i] is not ("-" or ".")) lowest = Math.Min(lowest, Chord.Key(notes[i]));
        return lowest - 1;
    }
}
