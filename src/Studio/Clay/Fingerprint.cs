using System.Globalization;

namespace Studio.Clay;

/// <summary>
/// Stands for a recipe by two sums: one of what is written in it, one of what its model feels like at scattered places. Systems differ
/// in the last digit of a sine, so two that are nearly the same stand for the same recipe.
/// </summary>
public sealed class Fingerprint
{
    const double Tolerance = 0.5;

    /// <summary>How many places tell one form from another, and how many the pattern of a garden's ground.</summary>
    const int Few = 12, Many = 8192;

    /// <summary>Places in a ball around the origin, denser in its middle.</summary>
    static readonly Vector3[] Scattered = Scatter(new Random(7));

    double written, felt;
    int count;

    /// <summary>Reads what <see cref="ToString"/> has written.</summary>
    public static Fingerprint Parse(string text) =>
        text.Split(' ') is [var written, var felt] ? new() { written = Number(written), felt = Number(felt) } : throw new FormatException($"\"{text}\" is no fingerprint.");

    static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{written:0.00} {felt:0.00}");

    public bool Matches(Fingerprint other) => Math.Abs(written - other.written) < Tolerance && Math.Abs(felt - other.felt) < Tolerance;

    public Fingerprint Add(double number)
    {
        if (double.IsFinite(number)) written += number * 32 * Weight();
        return this;
    }

    public Fingerprint Add(string text)
    {
        foreach (var letter in text) Add(letter);
        return this;
    }

    public Fingerprint Add(Vector3 numbers) => Add(numbers.X).Add(numbers.Y).Add(numbers.Z);

    public Fingerprint Add(Glaze glaze) => Add(glaze.Shade * 255).Add(glaze.Plain * 255).Add(glaze.Light * 255).Add(glaze.Gloss * 100);

    public Fingerprint Add(Viewpoint camera) => Add(camera.Yaw * 100).Add(camera.Pitch * 100).Add(camera.PixelsPerUnit).Add(camera.Target).Add(camera.X).Add(camera.Y);

    public Fingerprint Add(Model model)
    {
        Add(model.CornerReach).Add(model.ShadowReach).Add(model.ShadowSharpness).Add(model.Floor).Add(model.Fine * 100);
        foreach (var (layer, form, glaze, pattern) in model.Parts)
        {
            Add(layer).Add(form.Center).Add(form.Radius);
            foreach (var way in Scattered.AsSpan(0, Few)) Feel(form.At(form.Center + way * form.Radius)[0]);
            if (pattern == null) Add(glaze);
            else
                foreach (var way in Scattered.AsSpan(0, Math.Clamp((int)form.Radius, Few, Many)))
                    Feel(pattern(form.Center + way * form.Radius, Vector3.Normalize(way)));
        }
        return this;
    }

    public Fingerprint Feel(Glaze glaze) => Feel((glaze.Plain.X + glaze.Shade.Y * 1.3 + glaze.Light.Z * 1.7) * 32);

    public Fingerprint Feel(double number)
    {
        felt += number * 4 * Weight();
        return this;
    }

    /// <summary>Each number counts differently, or it would not be noticed when two change places.</summary>
    double Weight() => 1 + count++ * 0.6180339887 % 1;

    static Vector3[] Scatter(Random random)
    {
        float Next() => random.NextSingle() * 2 - 1;
        return [.. Enumerable.Range(0, Many).Select(_ => new Vector3(Next(), Next(), Next()) * random.NextSingle())];
    }
}
