using Studio.Build;

namespace Studio.Sounds;

/// <summary>Records single notes of the sound font for the effects, without a room around them, two for each octave.</summary>
static class NotesCommand
{
    const int HalfOctave = 6, Seconds = 4;
    const float Loudest = 0.9f, End = 0.003f;

    /// <summary>
    /// From the lowest key to the highest; what has no pitch is kept under the C above middle C. Deeper bars of the glockenspiel
    /// ring louder beside their pitch than at it.
    /// </summary>
    static readonly (string Name, int Lowest, int Highest, float Length)[] Instruments =
    [
        ("whistle", 72, 96, 1), ("pizzicato", 48, 84, 1), ("harp", 48, 90, 2), ("marimba", 48, 84, 1), ("glockenspiel", 90, 96, 2), ("shaker", 72, 72, 0.4f), ("triangle", 72, 72, 2),
    ];

    public static int Run(Workspace workspace)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(workspace.PathOf(Orchestra.FileOf("", 0)))!);
        foreach (var (name, lowest, highest, length) in Instruments)
        {
            var timbre = Timbre.All[name];
            var part = new Part(name, timbre, timbre.Touch == Touch.Drum ? MidiFile.Drums : 0, 127, 0, 64, null);
            var count = (highest - lowest) / HalfOctave + 1;
            var notes = Enumerable.Range(0, count).Select(i => new PlayedNote(part, part.IsDrum ? timbre.Program : lowest + i * HalfOctave, i * Seconds, length, 100, true));
            var sound = SoundFont.Play(MidiFile.Write(60, 0, [part], notes));
            float[] mono = [.. sound.Chunk(Recording.Channels).Select(both => both.Average())];
            for (var i = 0; i < count; i++)
                Recording.WriteOgg(Trim(mono[(i * Seconds * Recording.Rate)..Math.Min(mono.Length, (i + 1) * Seconds * Recording.Rate)], length, timbre.Touch == Touch.Blown), workspace.PathOf(Orchestra.FileOf(name, lowest + i * HalfOctave)), channels: 1);
        }
        return 0;
    }

    /// <summary>From its attack until it has faded, and as loud as all others. Breath needs a while, which effects have not.</summary>
    static float[] Trim(float[] note, float length, bool isBlown)
    {
        var (start, rise) = isBlown ? (0.5f, 0.008f) : (0.12f, 0.001f);
        var peak = note.Max(MathF.Abs);
        int first = Array.FindIndex(note, value => MathF.Abs(value) > start * peak), last = Array.FindLastIndex(note, value => MathF.Abs(value) > End * peak);
        note = note[first..Math.Min(last, first + (int)(length * Recording.Rate))];
        const float fall = 0.05f;
        for (var i = 0; i < note.Length; i++) note[i] *= Loudest / peak * Math.Min(1, Math.Min((i + 1) / rise, (note.Length - i) / fall) / Recording.Rate);
        return note;
    }
}
