namespace Engine.Tests;

public sealed class SoundTests : LoopTest
{
    const int Rate = 1000;

    readonly AudioSource source;

    public SoundTests()
    {
        source = new Node("speaker").Add<AudioSource>();
        source.Clip = AudioClip.Decode("beep", Wav(seconds: 1));
    }

    [Fact]
    public void Without_a_device_a_sound_ends_on_time_by_its_pitch()
    {
        source.Pitch = 2;
        source.Play();
        Run(0.4f);
        Assert.Equal((true, 800), (source.IsPlaying, source.Samples));
        Run(0.1f);
        Assert.False(source.IsPlaying);
        Assert.Equal([("beep", 2f, 1f)], Loop.Mixer.Played.Select(p => (p.Name, p.Pitch, p.Volume)));
    }

    [Fact]
    public void A_pause_keeps_the_place_of_a_loop()
    {
        source.Loop = true;
        source.Play();
        Run(1.3f);
        source.Pause();
        Assert.False(source.IsPlaying);
        Run(1);
        source.Resume();
        Run(0.1f);
        Assert.Equal((true, 0.4f), (source.IsPlaying, MathF.Round(source.Seconds, 3)));
        source.Node.Destroy();
        Run(0.1f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Ogg_is_decoded_to_its_exact_length_and_again_from_the_start()
    {
        var clip = AudioClip.Decode("tone", File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg")));
        Assert.Equal((22050, 11025L), (clip.Rate, clip.Length));
        var samples = new float[11025];
        using var pcm = clip.Open();
        pcm.Read(samples);
        Assert.InRange(samples.Max(), 0.7f, 1.05f);
        // 441 swings a second cross zero upwards 220 times in half a second.
        Assert.InRange(Enumerable.Range(1, samples.Length - 1).Count(i => samples[i - 1] < 0 && samples[i] >= 0), 219, 221);
    }

    [Theory]
    [InlineData("not a sound"), InlineData("OggS and then nothing"), InlineData("RIFF????WAVE")]
    public void A_broken_sound_is_named(string text) =>
        Assert.Contains("door", Assert.Throws<InvalidDataException>(() => AudioClip.Decode("door", System.Text.Encoding.ASCII.GetBytes(text))).Message);

    static byte[] Wav(int seconds)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF\0\0\0\0WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate);
        writer.Write((short)1);
        writer.Write((short)8);
        writer.Write("data"u8);
        writer.Write(Rate * seconds);
        writer.Write(new byte[Rate * seconds]);
        return file.ToArray();
    }
}
