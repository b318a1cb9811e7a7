using System.Security.Cryptography;

namespace Studio.Clay;

/// <summary>Feels models at scattered places: whatever changes their shape or colour changes the hash, in a moment and without a march.</summary>
public sealed class Fingerprint
{
    /// <summary>Enough for a small thing; floors and lawns have patterns that change only here and there.</summary>
    const int Few = 4, Many = 200;

    readonly IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);

    public Fingerprint Add(Model model, bool closely = false)
    {
        var random = new Random(7);
        Add(model.CornerReach).Add(model.ShadowReach).Add(model.ShadowSharpness);
        foreach (var part in model.Parts)
        {
            var (center, radius) = (part.Form.Center, part.Form.Radius);
            Add(part.Layer).Add(center.X).Add(center.Y).Add(center.Z).Add(radius);
            for (var i = 0; i < (closely ? Many : Few); i++)
            {
                var way = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vector3.One;
                var place = center + way * radius;
                Add(part.Form.At(place)[0]);
                var glaze = part.Pattern?.Invoke(place, Vector3.Normalize(way)) ?? part.Glaze;
                Add(glaze.Plain.X + glaze.Plain.Y * 3 + glaze.Plain.Z * 7).Add(glaze.Shade.X + glaze.Light.Y * 3 + glaze.Gloss * 7);
            }
        }
        return this;
    }

    /// <summary>Rounded, so that machines that reckon a little differently agree.</summary>
    public Fingerprint Add(float number)
    {
        hash.AppendData(BitConverter.GetBytes(float.IsFinite(number) ? (int)MathF.Round(number * 32) : 0));
        return this;
    }

    public Fingerprint Add(string text)
    {
        hash.AppendData(System.Text.Encoding.UTF8.GetBytes(text));
        return this;
    }

    public Fingerprint Add(Viewpoint camera) => Add(camera.Yaw * 100).Add(camera.Pitch * 100).Add(camera.PixelsPerUnit).Add(camera.X).Add(camera.Y);

    public override string ToString() => Convert.ToHexStringLower(hash.GetCurrentHash())[..12];
}
