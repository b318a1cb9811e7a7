namespace Studio.Sounds;

/// <summary>The mixing desk: makes a band sound like one, and all pieces equally loud.</summary>
static class Desk
{
    const double Target = -17.5, Threshold = -20, Ratio = 1.8;
    const float Attack = 0.015f, Release = 0.25f;

    /// <summary>The highest peak, 2 dB below the end of the scale.</summary>
    const float Peak = 0.794f;

    /// <param name="heard">The piece itself, within what was played.</param>
    public static void Mix(float[] sound, Range heard)
    {
        Filter.HighPass(38, 0.707).Run(sound);
        Filter.Bell(170, 0.5, 4).Run(sound);
        Filter.Bell(1300, 0.6, -2).Run(sound);
        Level(sound, heard);
        Compress(sound);
        Level(sound, heard);
        Limit(sound);
    }

    static void Level(Span<float> sound, Range heard)
    {
        var gain = (float)Math.Pow(10, (Target - new Loudness(sound[heard]).Whole) / 20);
        foreach (ref var value in sound) value *= gain;
    }

    /// <summary>What is louder than the threshold grows less from there on.</summary>
    static void Compress(Span<float> sound)
    {
        float power = 0, rise = 1 - MathF.Exp(-1 / (Attack * Recording.Rate)), fall = 1 - MathF.Exp(-1 / (Release * Recording.Rate));
        for (var i = 0; i < sound.Length; i += Recording.Channels)
        {
            var now = (sound[i] * sound[i] + sound[i + 1] * sound[i + 1]) / 2;
            power += (now - power) * (now > power ? rise : fall);
            var over = 10 * Math.Log10(power + 1e-12) - Threshold;
            if (over <= 0) continue;
            var gain = (float)Math.Pow(10, over * (1 / Ratio - 1) / 20);
            sound[i] *= gain;
            sound[i + 1] *= gain;
        }
    }

    /// <summary>Ducks shortly before a peak, so that it passes without being cut.</summary>
    static void Limit(Span<float> sound)
    {
        const int ahead = 200;
        var count = sound.Length / Recording.Channels;
        var gains = new float[count];
        for (var i = 0; i < count; i++) gains[i] = Math.Min(1, Peak / Math.Max(Math.Abs(sound[2 * i]), Math.Abs(sound[2 * i + 1])));
        var lowest = new float[count + 2 * ahead];
        Array.Fill(lowest, 1);
        for (var i = 0; i < count; i++)
            if (gains[i] < 1)
                for (var k = 0; k <= 2 * ahead; k++) lowest[i + k] = Math.Min(lowest[i + k], gains[i]);
        double sum = 0;
        for (var i = 0; i < 2 * ahead; i++) sum += lowest[i];
        for (var i = 0; i < count; i++)
        {
            sum += lowest[i + 2 * ahead] - (i > 0 ? lowest[i - 1] : 0);
            var gain = (float)(sum / (2 * ahead + 1));
            sound[2 * i] *= gain;
            sound[2 * i + 1] *= gain;
        }
    }
}
