namespace Engine;

/// <summary>A sound from an Ogg or wav file. Short ones are decoded once, long ones as they play.</summary>
public sealed class AudioClip
{
    const float LongestDecoded = 10;

    readonly byte[] file;
    readonly float[]? samples;

    AudioClip(string name, byte[] file)
    {
        (Name, this.file) = (name, file);
        using var reader = Open(file);
        (Rate, Channels, Length) = (reader.Rate, reader.Channels, reader.Length);
        if (Seconds > LongestDecoded) return;
        samples = new float[Length * Channels];
        int read = 0, count;
        while (read < samples.Length && (count = reader.Read(samples.AsSpan(read))) > 0) read += count;
        this.file = [];
    }

    public string Name { get; }
    public float Seconds => (float)Length / Rate;

    internal int Rate { get; }
    internal int Channels { get; }

    /// <summary>In samples of one channel.</summary>
    internal long Length { get; }

    /// <summary>Works on any thread.</summary>
    /// <exception cref="InvalidDataException">Names the sound and what was expected.</exception>
    public static AudioClip Decode(string name, byte[] bytes)
    {
        try
        {
            return new(name, bytes);
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentException or InvalidOperationException or IndexOutOfRangeException)
        {
            throw new InvalidDataException($"{name} is no Ogg Vorbis or wav sound: {e.Message}", e);
        }
    }

    /// <summary>Reads from the beginning, beside others.</summary>
    internal IPcm Open() => samples is null ? Open(file) : new MemoryPcm(samples, Rate, Channels);

    static IPcm Open(byte[] file) => file switch
    {
        [(byte)'O', (byte)'g', (byte)'g', (byte)'S', ..] => new OggPcm(file),
        [(byte)'R', (byte)'I', (byte)'F', (byte)'F', ..] => WavFile.Read(file),
        _ => throw new InvalidDataException("it begins with neither OggS nor RIFF."),
    };
}
