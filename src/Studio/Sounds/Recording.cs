/*
 * Converts between Ogg files and float samples: reading decodes with NVorbis, writing passes raw
 * 16-bit samples through a temporary file to oggenc.
 */
using System.Runtime.InteropServices;
using NVorbis;

namespace Studio.Sounds;

/// <summary>Stereo sound as numbers, left and right in turn.</summary>
static class Recording
{
    public const int Rate = 44100, Channels = 2;

    public static float[] ReadOgg(string file)
    {
        using var reader = new VorbisReader(file);
        var sound = new float[reader.TotalSamples * reader.Channels];
        // A call may give only some of the samples, so each goes on behind the last until one
        // returns 0.
        int read = 0, count;
        while ((count = reader.ReadSamples(sound.AsSpan(read))) > 0) read += count;
        return sound;
    }

    /// <summary>Makes an Ogg file with oggenc; the same sound gives the same bytes.</summary>
    public static void WriteOgg(ReadOnlySpan<float> sound, string file, int channels = Channels)
    {
        var draft = Path.GetTempFileName();
        try
        {
            var samples = new short[sound.Length];
            // Expects values from -1 to 1: 0.5 becomes 16384.
            for (var i = 0; i < samples.Length; i++) samples[i] = (short)MathF.Round(sound[i] * short.MaxValue);
            File.WriteAllBytes(draft, MemoryMarshal.AsBytes(samples.AsSpan()));
            // The fixed serial number (-s) keeps the bytes the same, as oggenc would otherwise
            // pick one at random.
            Programs.Run("oggenc", "-Q", "-r", "-R", $"{Rate}", "-B", "16", "-C", $"{channels}", "-q", "2", "-s", "1", "-o", file, draft);
        }
        finally
        {
            File.Delete(draft);
        }
    }
}
