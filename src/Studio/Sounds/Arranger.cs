namespace Studio.Sounds;

/// <summary>Lets the parts of a song play its sections, with the small unevenness of hands.</summary>
sealed class Arranger(Song song)
{
    const int Octave = 12;

    /// <summary>How much a note may come too late, in beats, and differ in loudness.</summary>
    const float Late = 0.012f;
    const int Uneven = 4;

    /// <summary>Between two strings of a chord, in beats.</summary>
    const float Roll = 0.03f;

    /// <summary>The share of its time that a note sounds.</summary>
    const float Legato = 0.95f;

    int played;

    /// <summary>All notes of one turn.</summary>
    public IEnumerable<PlayedNote> Play()
    {
        var bar = 0;
        int[] hand = [];
        var sections = song.Sections.ToArray();
        for (var i = 0; i < sections.Length; i++)
        {
            var bars = new Bars(sections[i], sections[(i + 1) % sections.Length].Chords[0][0], song.StepsOfABar, ref hand);
            foreach (var note in song.Parts.SelectMany(part => Play(part, bars)))
                yield return Handle(note, sections[i]) with { Start = bar * song.Beats + Swing(note.Start) + Late * Chance() };
            bar += sections[i].Chords.Length;
        }
    }

    PlayedNote Handle(PlayedNote note, Section section) =>
        note with { Loudness = Math.Clamp(note.Loudness * section.Force / 100 + (int)(Uneven * (Chance() * 2 - 1)), 1, 127) };

    /// <summary>The same each time, so that a rendering can be repeated.</summary>
    float Chance()
    {
        var mixed = (uint)++played * 2654435761u;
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
        var phrase = 4 * song.StepsOfABar;
        foreach (var (step, note, length) in Held(notes))
        {
            var weight = (step % song.StepsOfABar == 0 ? 5 : 0) + Math.Min(4, length) + (int)(8 * MathF.Sin(MathF.PI * (step % phrase + 1) / phrase)) - step % Song.StepsOfABeat * 4;
            yield return new(part, Chord.Key(note) + shift, Beat(step), Beat(length) * Legato, (isTune ? 84 : 70) + weight, isTune);
        }
    }

    IEnumerable<PlayedNote> PlayDrum(Part part, Line line, Bars bars) =>
        Held(Signs(line, bars)).Select(hit => new PlayedNote(part, part.Timbre.Program, Beat(hit.Step), 0.2f, Hard(hit.Sign[0]) * part.Volume / 100, false));

    IEnumerable<PlayedNote> PlayPattern(Part part, Line line, Bars bars)
    {
        foreach (var (step, sign, length) in Held(Signs(line, bars)))
            if (char.IsDigit(sign[0]))
            {
                // A hand over strings goes down on the beat and up after it.
                int[] hand = [.. step % Song.StepsOfABeat == 0 ? bars.HandAt(step) : bars.HandAt(step).Reverse()];
                for (var i = 0; i < hand.Length; i++)
                    yield return new(part, hand[i], Beat(step) + (part.Timbre.Touch == Touch.Plucked ? i * Roll : 0), Beat(length) * Legato, Hard(sign[0]), false);
            }
            else
            {
                int accent = step % song.StepsOfABar == 0 ? 80 : step % Song.StepsOfABeat == 0 ? 72 : 64, key = KeyOf(sign[0], step, length, bars);
                while (key < part.Timbre.Lowest) key += Octave;
                yield return new(part, key, Beat(step), Beat(length) * Legato, accent, false);
            }
    }

    /// <summary>a to d are tones of the chord from below, A to D an octave higher; r root, f fifth, o octave and n a step towards the next root belong to the bass.</summary>
    static int KeyOf(char sign, int step, int length, Bars bars)
    {
        var hand = bars.HandAt(step);
        var (chord, next) = (bars.ChordAt(step), bars.ChordAt(step + length));
        return sign switch
        {
            >= 'a' and <= 'd' => hand[(sign - 'a') % hand.Length] + (sign - 'a') / hand.Length * Octave,
            >= 'A' and <= 'D' => hand[(sign - 'A') % hand.Length] + ((sign - 'A') / hand.Length + 1) * Octave,
            'r' => chord.LowRoot,
            'o' => chord.LowRoot + Octave,
            'n' when next.LowRoot != chord.LowRoot => bars.Neighbour(next.LowRoot, isBelow: next.LowRoot > chord.LowRoot),
            'f' or 'n' => chord.LowFifth,
            _ => throw new FormatException($"\"{sign}\" is no sign of a pattern"),
        };
    }

    /// <summary>How hard a digit strikes.</summary>
    static int Hard(char digit) => 34 + (digit - '0') * 9;

    /// <summary>The signs of a section, eighth by eighth.</summary>
    string[] Signs(Line line, Bars bars)
    {
        var count = bars.Section.Chords.Length;
        return [.. Enumerable.Range(0, count).SelectMany(bar => Enumerable.Range(0, song.StepsOfABar).Select(step => line.PatternOf(bar, count) is [var only] ? $"{only}" : $"{line.PatternOf(bar, count)[step]}"))];
    }

    /// <summary>Everything but rests, with the eighth at which it begins and how many it lasts.</summary>
    static IEnumerable<(int Step, string Sign, int Length)> Held(string[] signs)
    {
        for (var step = 0; step < signs.Length; step++)
        {
            if (signs[step] is "." or "-") continue;
            var length = 1;
            while (step + length < signs.Length && signs[step + length] == "-") length++;
            yield return (step, signs[step], length);
        }
    }

    static float Beat(int steps) => steps / (float)Song.StepsOfABeat;
}
