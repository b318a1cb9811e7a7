using SkiaSharp;

namespace Studio.Clay.Figures;

/// <summary>Gives a finished head another fur colour; eyes, nose and mouth keep theirs.</summary>
static class Dye
{
    /// <summary>Eyes in dark fur are pale, or nobody would see them.</summary>
    static readonly Vector3 PaleEyes = Glaze.Hex(0xFFE9B8);

    /// <summary>The head as it is, if its animal has the colour of its kind.</summary>
    public static SKImage Bath(SKImage head, Species who)
    {
        if (who.Dye is not var (from, to)) return head;
        using var bitmap = SKBitmap.FromImage(head);
        bitmap.Pixels = [.. bitmap.Pixels.Select(pixel => pixel.Alpha == 0 ? pixel : Tint(pixel, from, to, who.Face.HasPinkSnout))];
        return SKImage.FromBitmap(bitmap);
    }

    static SKColor Tint(SKColor pixel, Glaze from, Glaze to, bool keepsPink)
    {
        var color = new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255;
        var pink = keepsPink ? Forms.Step(0.07f, 0.13f, color.X - color.Y) : 0;
        // the place on the old ramp nearest to the colour, and how far off it is
        var (share, off) = Nearest(color, from);
        var dyed = share < 0.5f ? Vector3.Lerp(to.Shade, to.Plain, share * 2) : Vector3.Lerp(to.Plain, to.Light, share * 2 - 1);
        var dark = to.Plain.X + to.Plain.Y + to.Plain.Z < 1.35f;
        var bright = MathF.Max(color.X, MathF.Max(color.Y, color.Z));
        var pupil = 1 - Forms.Step(0.24f, 0.3f, bright); // darker than any fur
        if (dark && bright < 0.56f) color = PaleEyes;
        var mixed = Glaze.Clamp(Vector3.Lerp(dyed, color, MathF.Max(MathF.Max(pink, pupil), Forms.Step(0.16f, 0.34f, off)))) * 255;
        return new((byte)mixed.X, (byte)mixed.Y, (byte)mixed.Z, pixel.Alpha);
    }

    /// <summary>What is lighter than the ramp goes on beyond its end, or highlights would get an edge.</summary>
    static (float Share, float Off) Nearest(Vector3 color, Glaze ramp)
    {
        var (dark, light) = (On(ramp.Shade, ramp.Plain, 1), On(ramp.Plain, ramp.Light, 1.6f));
        return dark.Off <= light.Off ? (dark.Share / 2, dark.Off) : (0.5f + light.Share / 2, light.Off);

        (float Share, float Off) On(Vector3 from, Vector3 to, float most)
        {
            var share = Math.Clamp(Vector3.Dot(color - from, to - from) / Vector3.DistanceSquared(from, to), 0, most);
            return (share, Vector3.Distance(color, Vector3.Lerp(from, to, share)));
        }
    }
}
