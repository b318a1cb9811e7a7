using static Studio.Clay.Forms;

namespace Studio.Clay;

/// <summary>The one light of this world: a soft key light from above left, sky from above, a warm glow in the shade, a faint rim.</summary>
public readonly struct Shading(Vector3 light, Vector3 forward, Vector3 up)
{
    /// <summary>Where the light comes from, as the viewer sees it.</summary>
    public static readonly Vector3 LightInView = Vector3.Normalize(new(-0.48f, 0.74f, 0.47f));

    readonly Vector3 half = Vector3.Normalize(light - forward);

    public static Shading For(Viewpoint camera) => new(camera.FromView(LightInView), camera.Forward, camera.Up);

    public Vector3 Light => light;

    /// <param name="open">1 where nothing is near, 0 in a deep corner.</param>
    /// <param name="sun">0 in the shadow.</param>
    public Vector3 Color(Glaze glaze, Vector3 normal, float open, float sun)
    {
        var sky = 0.5f + 0.5f * Vector3.Dot(normal, up);
        var key = Math.Clamp((Vector3.Dot(normal, light) + 0.45f) / 1.45f, 0, 1);
        var bright = Math.Clamp((0.66f * key * (0.4f + 0.6f * sun) + 0.36f * sky) * (0.35f + 0.65f * open), 0, 1);
        var color = bright < 0.6f
            ? Vector3.Lerp(glaze.Shade, glaze.Plain, Step(-0.1f, 0.6f, bright))
            : Vector3.Lerp(glaze.Plain, glaze.Light, (bright - 0.6f) / 0.4f);
        color *= Vector3.Lerp(new(0.66f, 0.5f, 0.56f), Vector3.One, Math.Clamp(0.25f + open * 1.05f, 0, 1));
        var edge = 1 - Math.Clamp(-Vector3.Dot(normal, forward), 0, 1);
        color = Vector3.Lerp(color, glaze.Light, 0.22f * edge * edge * edge * Math.Clamp(0.3f + sky, 0, 1) * open);
        var gloss = MathF.Pow(Math.Clamp(Vector3.Dot(normal, half), 0, 1), 26) * glaze.Gloss * sun;
        return Glaze.Clamp(color + new Vector3(gloss));
    }
}
