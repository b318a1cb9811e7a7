/*
 * Changes the balance of low and high tones in interleaved stereo samples, in place. HighPass,
 * Bell and Shelf work out five coefficients from a pitch in hertz, by way of Turn and Of, and Run
 * applies them. A filter holds no sound of its own, so one value can serve many recordings.
 */
namespace Studio.Sounds;

/// <summary>Lifts or lowers a part of the spectrum of a stereo recording.</summary>
readonly record struct Filter(double B0, double B1, double B2, double A1, double A2)
{
    /// <summary>Takes away what lies below a pitch.</summary>
    public static Filter HighPass(double pitch, double sharpness)
    {
        var (cos, alpha) = Turn(pitch, sharpness);
        return Of((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Changes what lies around a pitch.</summary>
    public static Filter Bell(double pitch, double sharpness, double decibels)
    {
        var (cos, alpha) = Turn(pitch, sharpness);
        // Divided by 40, not 20, since the gain enters above and below the fraction and so counts
        // twice: 4 dB give 1.259, whose square 1.585 is the full lift.
        var gain = Math.Pow(10, decibels / 40);
        return Of(1 + alpha * gain, -2 * cos, 1 - alpha * gain, 1 + alpha / gain, -2 * cos, 1 - alpha / gain);
    }

    /// <summary>Changes all that lies above a pitch.</summary>
    public static Filter Shelf(double pitch, double sharpness, double decibels)
    {
        var (cos, alpha) = Turn(pitch, sharpness);
        double gain = Math.Pow(10, decibels / 40), slope = 2 * Math.Sqrt(gain) * alpha;
        return Of(
            gain * (gain + 1 + (gain - 1) * cos + slope), -2 * gain * (gain - 1 + (gain + 1) * cos), gain * (gain + 1 + (gain - 1) * cos - slope),
            gain + 1 - (gain - 1) * cos + slope, 2 * (gain - 1 - (gain + 1) * cos), gain + 1 - (gain - 1) * cos - slope);
    }

    public void Run(Span<float> sound)
    {
        for (var channel = 0; channel < Recording.Channels; channel++)
        {
            // Each channel starts from silence with its own memory; sharing it would mix left into
            // right.
            double one = 0, two = 0;
            for (var i = channel; i < sound.Length; i += Recording.Channels)
            {
                double value = sound[i], result = B0 * value + one;
                // Needs the old value of two, so it must come before the next line.
                one = B1 * value - A1 * result + two;
                two = B2 * value - A2 * result;
                sound[i] = (float)result;
            }
        }
    }

    static (double Cos, double Alpha) Turn(double pitch, double sharpness)
    {
        var turn = Math.Tau * pitch / Recording.Rate;
        return (Math.Cos(turn), Math.Sin(turn) / (2 * sharpness));
    }

    /// <summary>
    /// Dividing by a0 makes it 1, which is why Run can leave it out.
    /// </summary>
    static Filter Of(double b0, double b1, double b2, double a0, double a1, double a2) => new(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}
