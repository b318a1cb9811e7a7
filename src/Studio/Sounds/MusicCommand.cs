using Studio.Build;

namespace Studio.Sounds;

/// <summary>
/// Plays the songs with a General MIDI sound font into <c>content/rendered/music/</c>. It needs the programs fluidsynth and
/// oggenc, so the results are committed and builds only pack them.
/// </summary>
static class MusicCommand
{
    const int Fade = 4000, Ring = Recording.Rate;

    public static int Run(Workspace workspace, IReadOnlyCollection<string> names)
    {
        var output = workspace.PathOf("rendered/music");
        Directory.CreateDirectory(output);
        Parallel.ForEach(workspace.Files("sound/songs", "*.song").Where(file => names.Count == 0 || names.Contains(Path.GetFileNameWithoutExtension(file))), file =>
        {
            var song = Song.Read(workspace, file);
            PlayedNote[] notes = [.. new Arranger(song).Play()];
            var piece = Render(song, notes);
            Recording.WriteOgg(piece, Path.Combine(output, $"{song.File}.ogg"));
            Console.WriteLine(Describe(song, notes, piece));
        });
        return 0;
    }

    /// <summary>Tells what the mix needs: the tune should be 3 to 6 dB louder than all others together.</summary>
    static string Describe(Song song, PlayedNote[] notes, float[] piece)
    {
        var loudness = new Loudness(piece);
        return $"{song.File}: {piece.Length / (float)Recording.Channels / Recording.Rate:0.0} s, {loudness.Whole:0.0} LUFS, range {loudness.Range:0.0}, tune {Alone(true) - Alone(false):+0.0;-0.0;0.0} dB against the band";

        double Alone(bool isTune) => new Loudness(SoundFont.Play(song, notes.Where(note => note.IsTune == isTune))).Whole;
    }

    /// <summary>Plays three turns and keeps the second: so what rings on at the end is heard at the beginning, and no seam is.</summary>
    static float[] Render(Song song, PlayedNote[] turn)
    {
        var length = (int)((long)song.Length * 60 * Recording.Rate / song.Tempo) * Recording.Channels;
        if (song.IsOnce)
        {
            var once = SoundFont.Play(song, turn);
            Array.Resize(ref once, length + Ring * Recording.Channels);
            Desk.Mix(once, ..length);
            return once;
        }
        var sound = SoundFont.Play(song, Enumerable.Range(0, 3).SelectMany(i => turn.Select(note => note with { Start = note.Start + i * song.Length })));
        Desk.Mix(sound, length..(2 * length));
        var second = sound[length..(2 * length)];
        for (var i = 0; i < Fade; i++)      // the last moment turns into what comes before the first note
        {
            var share = i / (float)Fade;
            second[^(Fade - i)] = second[^(Fade - i)] * (1 - share) + sound[length - Fade + i] * share;
        }
        return second;
    }
}
