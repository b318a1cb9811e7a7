/*
 * Reads short sound effects from a text file and turns them into samples of a single channel or a
 * 16-bit wave file. ReadAll has FindFault check the entries and gathers mistakes in the workspace,
 * so that one bad line does not stop the rest. Play counts on that check: it looks up the same
 * instruments and notes without testing them again. Render hands its samples on to Wave.
 */
using Studio.Build;

namespace Studio.Sounds;

/// <summary>A sound effect as <c>sound/effects.txt</c> writes it.</summary>
sealed record Effect(string Name, string Score, Orchestra Orchestra)
{
    const string File = "sound/effects.txt";
    const float Loudest = 0.8f, Silence = 0.002f;

    public static IReadOnlyDictionary<string, Effect> ReadAll(Workspace workspace, Orchestra orchestra)
    {
        var effects = new Dictionary<string, Effect>();
        var lines = System.IO.File.ReadAllLines(workspace.PathOf(File));
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] == "" || lines[i][0] == '#') continue;
            var origin = new Origin(File, i + 1);
            // Of two effects with the same name the first one stays. One with a fault is reported,
            // yet stays in the dictionary.
            if (lines[i].Split(": ", 2) is not [var name, var score]) workspace.Problems.Add(origin, "an effect is written NAME: things with their notes");
            else if (!effects.TryAdd(name, new(name, score, orchestra))) workspace.Problems.Add(origin, $"{name} is written twice");
            else if (effects[name].FindFault() is { } fault) workspace.Problems.Add(origin, fault);
        }
        return effects;
    }

    /// <summary>Stands for everything that decides how it sounds.</summary>
    public string Key => $"{CodeVersion.Of("Sounds")} {Orchestra.Version} {Name} {Score}";

    string? FindFault()
    {
        foreach (var words in Parts())
            if (Orchestra[words[0]] is null) return $"there is no {words[0]} to play";
            else if (Array.Find(words[1..], word => Note.Read(word) is null) is { } wrong) return $"{wrong} is no note";
        return null;
    }

    /// <summary>
    /// The first word of a part chooses the instrument, the others are its notes.
    /// </summary>
    IEnumerable<string[]> Parts() => Score.Split(';').Select(part => part.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>The finished sound as a wave file.</summary>
    public byte[] Render() => Wave(Play());

    /// <summary>The samples, as loud as they shall be.</summary>
    public float[] Play()
    {
        var sound = new float[4 * Recording.Rate];
        // The seed comes from the letters, "ab" giving 97 + 98 = 195, because string hash codes
        // change from run to run.
        var random = new Random(Name.Sum(letter => letter));
        foreach (var words in Parts())
            foreach (var word in words[1..])
                Orchestra[words[0]]!.Play(sound, Note.Read(word)!.Value, random);
        var peak = sound.Max(MathF.Abs);
        // One past the last audible sample; a silent effect gives 0 and thus an empty result.
        var end = Array.FindLastIndex(sound, value => MathF.Abs(value) > Silence * peak) + 1;
        // The factor never exceeds 0.8: a peak of 2 is brought down to 0.8, while one of 0.5 ends
        // at 0.4. The fade covers the last hundredth of a second, or all of a shorter sound.
        float loudness = Math.Min(Loudest / Math.Max(peak, 0.01f), Loudest), fade = Math.Min(end, Recording.Rate / 100);
        return [.. sound.Take(end).Select((value, i) => value * loudness * Math.Min(1, (end - i) / fade))];
    }

    public static byte[] Wave(ReadOnlySpan<float> sound)
    {
        const int sampleSize = 2;
        var length = sound.Length * sampleSize;
        // The header takes 44 bytes; the size written after "RIFF" leaves out the first eight.
        var stream = new MemoryStream(length + 44);
        using var writer = new BinaryWriter(stream);
        writer.Write("RIFF"u8);
        writer.Write(length + 36);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Recording.Rate);
        writer.Write(Recording.Rate * sampleSize);
        writer.Write((short)sampleSize);
        writer.Write((short)(8 * sampleSize));
        writer.Write("data"u8);
        writer.Write(length);
        // Values must lie within -1 and 1, or the cast would overflow; Play keeps to 0.8.
        foreach (var value in sound) writer.Write((short)(value * short.MaxValue));
        return stream.ToArray();
    }
}
