/*
 * Measures the rendered recording of each song against the song's own file, several songs at a
 * time, and collects the faults so that one run shows them all. Songs that play once are only
 * checked for loudness.
 */
using System.Collections.Concurrent;
using Studio.Build;
using Studio.Sounds;

public sealed class RenderedMusicTests
{
    /// <summary>What comes after the last moment is the first one.</summary>
    [Fact]
    public void Rendered_loops_are_equally_loud_and_have_no_seam()
    {
        var faults = new ConcurrentBag<string>();
        using var store = Store.Open(Repository.Root);
        var workspace = Workspace.Open(Repository.Root, store);
        Parallel.ForEach(workspace.Files("sound/songs", "*.song").Select(file => Song.Read(workspace, file)), song =>
        {
            var sound = Recording.ReadOgg(workspace.PathOf($"rendered/music/{song.File}.ogg"));
            if (Math.Abs(new Loudness(sound).Whole + 17.5) > 0.5) faults.Add($"{song.File}: {new Loudness(sound).Whole:0.0} LUFS");
            if (song.IsOnce) return;
            // Length counts beats: 64 beats at tempo 120 must last 32 seconds. Samples of all
            // channels lie in one row, hence the division by Channels.
            double expected = (double)song.Length * 60 / song.Tempo, length = (double)sound.Length / Recording.Channels / Recording.Rate;
            if (Math.Abs(expected - length) > 0.01) faults.Add($"{song.File}: {length:0.00} s in place of {expected:0.00}");
            // Compares the step from the last frame to the first, in one channel, with the largest
            // step among the last 2000. With a usual step of 0.01, a jump of up to 0.022 passes.
            float jump = Math.Abs(sound[0] - sound[^2]), usual = Enumerable.Range(1, 2000).Max(i => Math.Abs(sound[^(2 * i)] - sound[^(2 * i + 2)]));
            if (jump > 2 * usual + 0.002f) faults.Add($"{song.File}: jumps by {jump:0.000} at its seam, elsewhere by {usual:0.000}");
        });
        Assert.Empty(faults);
    }
}
