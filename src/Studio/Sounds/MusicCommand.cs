using System.Diagnostics;
using System.Runtime.InteropServices;
using Studio.Build;

namespace Studio.Sounds;

/// <summary>
/// Plays the songs with a General MIDI sound font into <c>content/rendered/music/</c>. It needs the programs fluidsynth and
/// oggenc, so the results are committed and builds only pack them.
/// </summary>
static class MusicCommand
{
    const double Loudness = 0.1, Knee = 0.7;
    const float Treble = 1500;
    const int Rate = 44100, HeadSize = 44, Channels = 2, Fade = 4000;

    static readonly string SoundFont = Environment.GetEnvironmentVariable("SOUND_FONT") ?? "/usr/share/sounds/sf2/FluidR3_GM.sf2";

    public static int Run(Workspace workspace, IReadOnlyCollection<string> names)
    {
        string output = workspace.PathOf("rendered/music");
        Directory.CreateDirectory(output);
        foreach (string file in workspace.Files("sound/songs", "*.song").Where(file => names.Count == 0 || names.Contains(Path.GetFileNameWithoutExtension(file))))
        {
            var song = Song.Read(workspace, file);
            string draft = Path.Combine(Path.GetTempPath(), $"song-{Guid.NewGuid():N}");
            try
            {
                Render(song, draft, Path.Combine(output, $"{song.File}.ogg"));
            }
            finally
            {
                foreach (string left in Directory.EnumerateFiles(Path.GetTempPath(), Path.GetFileName(draft) + "*")) File.Delete(left);
            }
            Console.WriteLine($"{song.File}: {song.Length * 60f / song.Tempo:0} s");
        }
        return 0;
    }

    /// <summary>Plays three turns and keeps the second: so what rings on at the end is heard at the beginning, and no seam is.</summary>
    static void Render(Song song, string draft, string output)
    {
        var arranger = new Arranger(song);
        var turn = arranger.Play().ToList();
        var notes = Enumerable.Range(0, 3).SelectMany(i => turn.Select(note => note with { Start = note.Start + i * song.Length }));
        File.WriteAllBytes($"{draft}.mid", MidiFile.Write(song.Tempo, arranger.Voices(), notes));
        Start("fluidsynth", "-ni", "-q", "-g", "0.6", "-r", $"{Rate}", "-F", $"{draft}.wav", SoundFont, $"{draft}.mid");

        var sound = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes($"{draft}.wav").AsSpan(HeadSize));
        int length = (int)((long)song.Length * 60 * Rate / song.Tempo) * Channels;
        var second = sound.Slice(length, length);
        for (int i = 0; i < Fade; i++)      // the last moment turns into what comes before the first note
        {
            float share = i / (float)Fade;
            second[length - Fade + i] = (short)(second[length - Fade + i] * (1 - share) + sound[length - Fade + i] * share);
        }
        Warm(second, song.Warmth);
        Level(second);
        File.WriteAllBytes($"{draft}.raw", MemoryMarshal.AsBytes(second).ToArray());
        Start("oggenc", "-Q", "-r", "-R", $"{Rate}", "-B", "16", "-C", "2", "-q", "1", "-o", output, $"{draft}.raw");
    }

    /// <summary>Takes a share away of what lies above the treble's edge. It runs through twice, so that the seam stays smooth.</summary>
    static void Warm(Span<short> sound, float share)
    {
        float follow = 1 - MathF.Exp(-MathF.Tau * Treble / Rate);
        Span<float> low = stackalloc float[Channels];
        for (int turn = 0; turn < 2; turn++)
            for (int i = 0; i < sound.Length; i++)
            {
                ref float below = ref low[i % Channels];
                below += (sound[i] - below) * follow;
                if (turn == 1) sound[i] = (short)(below + (sound[i] - below) * (1 - share));
            }
    }

    /// <summary>Makes all pieces equally loud; the few highest peaks are rounded off.</summary>
    static void Level(Span<short> sound)
    {
        double squares = 0;
        foreach (short sample in sound) squares += (double)sample * sample;
        double gain = Loudness * short.MaxValue / Math.Sqrt(squares / sound.Length);
        foreach (ref short sample in sound)
        {
            double value = sample * gain / short.MaxValue, over = Math.Abs(value) - Knee;
            if (over > 0) value = Math.Sign(value) * (Knee + (1 - Knee) * Math.Tanh(over / (1 - Knee)));
            sample = (short)(value * short.MaxValue * 0.96);
        }
    }

    static void Start(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} failed with code {process.ExitCode}.");
    }
}
