namespace Studio.Sounds;

/// <summary>How loud a recording is to the ear, by the broadcasters' recommendation R 128.</summary>
sealed class Loudness
{
    const double Silence = -70, StepSeconds = 0.1;
    const int Momentary = 4, ShortTerm = 30;

    readonly double[] steps;

    public Loudness(ReadOnlySpan<float> sound)
    {
        var heard = sound.ToArray();
        Filter.Shelf(1681.97, 0.7071752, 3.99984).Run(heard);
        Filter.HighPass(38.13547, 0.5003270).Run(heard);
        var length = (int)(StepSeconds * Recording.Rate) * Recording.Channels;
        steps = [.. heard.Chunk(length).Where(step => step.Length == length).Select(step => step.Sum(value => (double)value * value) * Recording.Channels / length)];
    }

    /// <summary>Of the whole piece, without its pauses.</summary>
    public double Whole => Gated(Momentary, -10) is { Count: > 0 } blocks ? Decibels(blocks.Average()) : Silence;

    /// <summary>Between its soft and its loud passages.</summary>
    public double Range
    {
        get
        {
            double[] blocks = [.. Gated(ShortTerm, -20).Order()];
            return blocks.Length == 0 ? 0 : Decibels(blocks[(int)((blocks.Length - 1) * 0.95)]) - Decibels(blocks[(int)((blocks.Length - 1) * 0.1)]);
        }
    }

    /// <summary>Every tenth of a second, as loud as the 0.4 seconds around it.</summary>
    public IEnumerable<double> Course => Blocks(Momentary).Select(Decibels);

    List<double> Gated(int length, double below)
    {
        List<double> blocks = [.. Blocks(length).Where(power => Decibels(power) > Silence)];
        if (blocks.Count == 0) return blocks;
        var gate = Decibels(blocks.Average()) + below;
        return [.. blocks.Where(power => Decibels(power) > gate)];
    }

    IEnumerable<double> Blocks(int length) => Enumerable.Range(0, Math.Max(0, steps.Length - length + 1)).Select(i => steps.AsSpan(i, length).ToArray().Average());

    static double Decibels(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));
}
