namespace Studio.Sounds;

/// <summary>Lets the parts of a song play its sections, with the small unevenness of hands.</summary>
sealed class Arranger(Song song)
{
    const int Octave = 12, LowestBass = 30;

    /// <summary>How much a note may come too late, in beats, and differ in loudness.</summary>
    const float Late = 0.012f;
    const int Uneven = 4;

    /// <summary>Between two strings of a chord, in beats.</summary>
    const float Roll = 0.03f;

    int played;

    /// <summary>All notes of one turn.</summary>
    public IEnumerable<PlayedNote> Play()
    {
        int bar = 0;
        int[] hand = [];
        var sections = song.Sections.ToArray();
        for (int i = 0; i < sections.Length; i++)
        {
            var bars = new Bars(sections[i], sections[(i + 1) % sections.Length].Chords[0][0], song.StepsOfABar, ref hand);
            foreach (var note in song.Parts.SelectMany(part => Play(part, bars)))
                yield return Handle(note, sections[i]) with { Start = bar * song.Beats + Swing(note.Start) + Late * Chance() };
            bar += sections[i].Chords.Length;
        }
    }

    PlayedNote Handle(PlayedNote note, Section section) =>
        note with { Key = note.Key + (note.Part.IsDrum ? 0 : note.Part.Shift), Loudness = Math.Clamp(note.Loudness * section.Force / 100 + (int)(Uneven * (Chance() * 2 - 1)), 1, 127) };

    /// <summary>The same each time, so that a rendering can be repeated.</summary>
    float Chance()
    {
        uint mixed = (uint)++played * 2654435761u;
        mixed ^= mixed >> 15;
        return mixed * 2246822519u / (float)uint.MaxValue;
    }

    float Swing(float beat) => beat % 1 >= 0.5f ? beat + song.Swing : beat;

    IEnumerable<PlayedNote> Play(Part part, Bars bars) => (bars.Section.Lines.GetValueOrDefault(part.Name) ?? part.Usual) switch
    {
        null => [],
        { Voice: { } voice } line => PlayVoice(part, bars.Section.Voices[voice], line.Shift, voice == Section.Tune),
        var line when part.IsDrum => PlayDrum(part, line, bars),
        var line => PlayPattern(part, line, bars),
    };

    /// <summary>Phrases of four bars swell and fade; long notes and first beats weigh more.</summary>
    IEnumerable<PlayedNote> PlayVoice(Part part, string[] notes, int shift, bool isTune)
    {
        int phrase = 4 * song.StepsOfABar;
        for (int i = 0; i < notes.Length; i++)
        {
            if (notes[i] is "-" or ".") continue;
            int length = 1;
            while (i + length < notes.Length && notes[i + length] == "-") length++;
            int weight = (i % song.StepsOfABar == 0 ? 5 : 0) + Math.Min(4, length) + (int)(8 * MathF.Sin(MathF.PI * (i % phrase + 1) / phrase)) - i % Song.StepsOfABeat * 4;
            yield return new(part, Chord.Key(notes[i]) + shift, Beat(i), Beat(length) * 0.95f, (isTune ? 84 : 70) + weight, isTune);
        }
    }

    IEnumerable<PlayedNote> PlayDrum(Part part, Line line, Bars bars) =>
        Marks(line, bars).Select(mark => new PlayedNote(part, part.Timbre.Program, Beat(mark.Step), 0.2f, Hard(mark.Sign) * part.Volume / 100, false));

    /// <summary>
    /// 1 to 9 is the whole chord, softly to hard; a to d is one of its tones from below, A to D an octave higher; r root, f fifth,
    /// o octave and n a step towards the next root belong to the bass.
    /// </summary>
    IEnumerable<PlayedNote> PlayPattern(Part part, Line line, Bars bars)
    {
        foreach (var (step, sign, length) in Marks(line, bars))
        {
            int accent = step % song.StepsOfABar == 0 ? 80 : step % Song.StepsOfABeat == 0 ? 72 : 64;
            int[] hand = bars.HandAt(step);
            if (char.IsDigit(sign))
            {
                // A hand over strings goes down on the beat and up after it.
                bool isUp = step % Song.StepsOfABeat == 1;
                for (int i = 0; i < hand.Length; i++)
                    yield return new(part, hand[isUp ? hand.Length - 1 - i : i], Beat(step) + (part.Timbre.Touch == Touch.Plucked ? i * Roll : 0), Beat(length) * 0.95f, Hard(sign), false);
                continue;
            }
            int key = sign switch
            {
                >= 'a' and <= 'd' => hand[(sign - 'a') % hand.Length] + (sign - 'a') / hand.Length * Octave,
                >= 'A' and <= 'D' => hand[(sign - 'A') % hand.Length] + ((sign - 'A') / hand.Length + 1) * Octave,
                'r' => Bass(bars.ChordAt(step)),
                'o' => Bass(bars.ChordAt(step)) + Octave,
                'f' => Fifth(bars.ChordAt(step)),
                'n' when Bass(bars.ChordAt(step)) != Bass(bars.ChordAt(step + length)) => Towards(Bass(bars.ChordAt(step)), Bass(bars.ChordAt(step + length)), bars),
                'n' => Fifth(bars.ChordAt(step)),
                _ => throw new FormatException($"\"{sign}\" is no sign of a pattern"),
            };
            while (key < part.Timbre.Lowest) key += Octave;
            yield return new(part, key, Beat(step), Beat(length) * 0.95f, accent, false);
        }
    }

    static int Hard(char digit) => 34 + (digit - '0') * 9;

    static int Bass(Chord chord) => LowestBass + (chord.Bass - LowestBass % Octave + Octave) % Octave;

    /// <summary>Chords with another bass need not have its fifth: they take the next of their tones above a third.</summary>
    static int Fifth(Chord chord)
    {
        int bass = Bass(chord), fifth = bass + 7;
        while (!chord.Has(fifth)) fifth++;
        return fifth > LowestBass + Octave + 3 ? fifth - Octave : fifth;
    }

    /// <summary>The neighbour of the goal that belongs to the tune's scale.</summary>
    static int Towards(int from, int goal, Bars bars)
    {
        int side = goal > from ? -1 : 1;
        return bars.Tune.Any(key => (key - goal - 2 * side) % Octave == 0) ? goal + 2 * side : goal + side;
    }

    /// <summary>Every sign with the eighth at which it stands and how many it lasts.</summary>
    IEnumerable<(int Step, char Sign, int Length)> Marks(Line line, Bars bars)
    {
        int count = bars.Section.Chords.Length;
        char At(int step) => line.PatternOf(step / song.StepsOfABar, count) is var pattern ? pattern[step % song.StepsOfABar % pattern.Length] : '.';
        for (int step = 0; step < count * song.StepsOfABar; step++)
        {
            if (At(step) is '.' or '-') continue;
            int length = 1;
            while (step + length < count * song.StepsOfABar && At(step + length) == '-') length++;
            yield return (step, At(step), length);
        }
    }

    static float Beat(int steps) => steps / (float)Song.StepsOfABeat;
}
