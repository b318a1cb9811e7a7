namespace Studio.Sounds;

/// <summary>Lets the parts of a song play its sections, with the small unevenness of hands.</summary>
sealed class Arranger(Song song)
{
    const int Octave = 12;

    /// <summary>Left and right on the stage, by role; 64 is the middle.</summary>
    static readonly Dictionary<string, int> Places = new() { ["second"] = 44, ["strum"] = 84, ["arpeggio"] = 38, ["pad"] = 74 };

    /// <summary>How much a note may come too early, in beats, and differ in loudness.</summary>
    const float Late = 0.012f;
    const int Uneven = 4;

    int played;

    /// <summary>All notes of one turn: when and how long in beats, on which channel.</summary>
    public IEnumerable<MidiNote> Play()
    {
        int bar = 0;
        var sections = song.Sections.ToArray();
        for (int i = 0; i < sections.Length; i++)
        {
            var next = sections[(i + 1) % sections.Length].Chords[0];
            foreach (var note in song.Parts.SelectMany((part, index) => Play(part, index, sections[i], next)))
                yield return Handle(note) with { Start = bar * song.Beats + Swing(note.Start) + Late * Chance() };
            bar += sections[i].Chords.Length;
        }
    }

    /// <summary>Instrument and place on the stage of each channel.</summary>
    public IEnumerable<MidiVoice> Voices() => song.Parts.Select((part, index) => part.Role == "drums"
        ? new MidiVoice(MidiFile.Drums, song.Kit, 64)
        : new MidiVoice(ChannelOf(index), part.Program, Places.GetValueOrDefault(part.Role, 64)));

    static int ChannelOf(int part) => part < MidiFile.Drums ? part : part + 1;

    MidiNote Handle(MidiNote note) => note with { Loudness = note.Loudness + (int)(Uneven * (Chance() * 2 - 1)) };

    /// <summary>The same each time, so that a rendering can be repeated.</summary>
    float Chance()
    {
        uint mixed = (uint)++played * 2654435761u;
        mixed ^= mixed >> 15;
        return mixed * 2246822519u / (float)uint.MaxValue;
    }

    float Swing(float beat) => beat % 1 >= 0.5f ? beat + song.Swing : beat;

    IEnumerable<MidiNote> Play(Part part, int index, Section section, Chord next) =>
        part.Only.Length > 0 && !part.Only.Contains(section.Name) ? [] : part.Role switch
        {
            "melody" => PlayMelody(part, ChannelOf(index), section, isSecond: false),
            "second" => PlayMelody(part, ChannelOf(index), section, isSecond: true),
            "drums" => PlayDrums(part, section),
            "bass" => PlayBass(part, ChannelOf(index), section, next),
            "pad" => PlayPad(part, ChannelOf(index), section),
            _ => PlayChords(part, ChannelOf(index), section),
        };

    /// <summary>The second voice takes the next tone of the chord below the melody.</summary>
    IEnumerable<MidiNote> PlayMelody(Part part, int channel, Section section, bool isSecond)
    {
        string[] melody = section.Melody;
        for (int i = 0; i < melody.Length; i++)
        {
            if (melody[i] is "-" or ".") continue;
            int end = i + 1;
            while (end < melody.Length && melody[end] == "-") end++;
            int key = Chord.Key(melody[i]);
            if (isSecond) key = Below(key, section.Chords[i / song.StepsOfABar]);
            // Phrases of four bars swell and fade, long notes and first beats weigh more.
            float phrase = MathF.Sin(MathF.PI * (i % (4 * song.StepsOfABar) + 1) / (4 * song.StepsOfABar));
            int weight = (i % song.StepsOfABar == 0 ? 5 : 0) + Math.Min(4, end - i) + (int)(phrase * 7) - (i % Song.StepsOfABeat) * 3;
            yield return new(channel, key + part.Shift, Beat(i), Beat(end - i) * 0.94f, part.Loudness + weight);
        }
    }

    static int Below(int key, Chord chord)
    {
        for (int lower = key - 3; ; lower--)
            if (chord.Tones.Any(tone => (tone - lower) % Octave == 0)) return lower;
    }

    /// <summary>r root, f fifth, o octave, n leads to the next root.</summary>
    IEnumerable<MidiNote> PlayBass(Part part, int channel, Section section, Chord next)
    {
        foreach (var (bar, step, mark) in Marks(part.Pattern[0], section))
        {
            int root = Low(section.Chords[bar]);
            int goal = Low(bar + 1 < section.Chords.Length ? section.Chords[bar + 1] : next);
            int key = mark switch { 'r' => root, 'f' => root + 7 > 50 ? root - 5 : root + 7, 'o' => root + Octave, _ => goal > root ? goal - 2 : goal == root ? root + 7 : goal + 2 };
            yield return new(channel, key + part.Shift, bar * song.Beats + Beat(step), mark == 'n' ? 0.45f : 0.9f, part.Loudness - (mark == 'r' ? 0 : 7));
        }

        static int Low(Chord chord) => chord.Root - 2 * Octave - (chord.Root > 67 ? Octave : 0);
    }

    IEnumerable<MidiNote> PlayPad(Part part, int channel, Section section) =>
        section.Chords.SelectMany((chord, bar) => chord.Tones.Select(tone =>
            new MidiNote(channel, tone + part.Shift, bar * song.Beats, song.Beats * 0.98f, part.Loudness)));

    /// <summary>x all tones one after the other like a hand over strings, 0 to 3 one of them, 4 to 7 the same an octave higher.</summary>
    IEnumerable<MidiNote> PlayChords(Part part, int channel, Section section)
    {
        foreach (var (bar, step, mark) in Marks(part.Pattern[0], section))
        {
            int[] tones = section.Chords[bar].Tones;
            float start = bar * song.Beats + Beat(step);
            int loudness = part.Loudness - step % Song.StepsOfABeat * 8;
            if (mark is >= '0' and <= '7')
                yield return new(channel, tones[(mark - '0') % 4 % tones.Length] + (mark >= '4' ? Octave : 0) + part.Shift, start, 0.95f, loudness);
            else
                for (int i = 0; i < tones.Length; i++)
                    yield return new(channel, tones[i] + part.Shift, start + i * 0.025f, 0.5f, loudness);
        }
    }

    /// <summary>Each pattern is another hand; the last half bar of a section rolls on to the next.</summary>
    IEnumerable<MidiNote> PlayDrums(Part part, Section section)
    {
        const int snare = 38;
        bool rolls = part.Pattern[0].Contains('s');
        foreach (string pattern in part.Pattern)
            foreach (var (bar, step, mark) in Marks(pattern, section))
                if (!(rolls && IsRoll(bar, step) && mark == 's'))
                    yield return Hit(Drum(mark), bar * song.Beats + Beat(step), part.Loudness - (mark is 'k' or 's' ? 0 : 12) - step % Song.StepsOfABeat * 5);
        if (!rolls) yield break;
        for (int step = song.StepsOfABar / 2; step < song.StepsOfABar; step++)
            yield return Hit(snare, (section.Chords.Length - 1) * song.Beats + Beat(step), part.Loudness - 16 + (step - song.StepsOfABar / 2) * 5);

        bool IsRoll(int bar, int step) => bar == section.Chords.Length - 1 && step >= song.StepsOfABar / 2;
        static MidiNote Hit(int drum, float start, int loudness) => new(MidiFile.Drums, drum, start, 0.2f, loudness);
    }

    static int Drum(char mark) => mark switch
    {
        'k' => 36, 's' => 38, 'x' => 37, 'h' => 42, 'o' => 46, 'r' => 51, 't' => 54, 'm' => 70, 'w' => 76, 'c' => 75, 'g' => 81,
        _ => throw new FormatException($"\"{mark}\" is no drum"),
    };

    IEnumerable<(int Bar, int Step, char Mark)> Marks(string pattern, Section section)
    {
        for (int bar = 0; bar < section.Chords.Length; bar++)
            for (int step = 0; step < song.StepsOfABar; step++)
                if (pattern[step % pattern.Length] is not '.' and var mark) yield return (bar, step, mark);
    }

    static float Beat(int steps) => steps / (float)Song.StepsOfABeat;
}
