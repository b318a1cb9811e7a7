namespace Studio.Sounds;

/// <summary>What can be said about a song without hearing it.</summary>
sealed class SongMeasures
{
    /// <summary>Of a beat; shorter meetings are ornaments.</summary>
    const float Noticed = 0.5f;

    public SongMeasures(Song song)
    {
        PlayedNote[] notes = [.. new Arranger(song).Play()];
        Bars = notes.GroupBy(note => (int)(note.Start / song.Beats)).Select(bar => string.Join(' ', bar.Where(note => !note.IsTune).Select(note => $"{note.Part.Name}{(int)(note.Start * Song.StepsOfABeat) % song.StepsOfABar}").Distinct().Order())).ToArray();

        int[] tune = [.. song.Sections.SelectMany(section => section.Voices[Section.Tune]).Where(note => note is not ("-" or ".")).Select(Chord.Key)];
        int[] moves = [.. tune.Zip(tune.Skip(1), (one, next) => Math.Abs(next - one)).Where(move => move > 0)];
        Steps = moves.Count(move => move <= 2) / (float)moves.Length;
        Rubs = [.. FindRubs([.. notes.Where(note => !note.Part.IsDrum).OrderBy(note => note.Start)])];
        RubsAMinute = Rubs.Count * (float)song.Tempo / song.Length;
    }

    /// <summary>The accompaniment's rhythm, bar by bar.</summary>
    public IReadOnlyList<string> Bars { get; }

    /// <summary>The share of steps among the moves of the tune; the others are leaps.</summary>
    public float Steps { get; }

    /// <summary>Notes that sound together a semitone apart, or an octave more or less than that.</summary>
    public IReadOnlyList<(PlayedNote One, PlayedNote Other)> Rubs { get; }

    public float RubsAMinute { get; }

    static IEnumerable<(PlayedNote One, PlayedNote Other)> FindRubs(PlayedNote[] notes)
    {
        for (var i = 0; i < notes.Length; i++)
            for (var k = i + 1; k < notes.Length && notes[k].Start < notes[i].Start + notes[i].Length; k++)
                if (Math.Abs(notes[i].Key - notes[k].Key) is 1 or 11 or 13
                    && Math.Min(notes[i].Start + notes[i].Length, notes[k].Start + notes[k].Length) - notes[k].Start >= Noticed - 0.06f)
                    yield return (notes[i], notes[k]);
    }
}
