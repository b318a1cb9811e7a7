namespace Studio.Clay;

/// <summary>A colour as a ramp: in the shade, plain, in the light.</summary>
public readonly record struct Glaze(Vector3 Shade, Vector3 Plain, Vector3 Light, float Gloss = 0.12f)
{
    public static Glaze Of(uint shade, uint plain, uint light, float gloss = 0.12f) => new(Hex(shade), Hex(plain), Hex(light), gloss);

    /// <summary>The usual ramp: darker and warmer below, paler above.</summary>
    public static Glaze Of(uint plain, float gloss = 0.12f)
    {
        var color = Hex(plain);
        var grey = new Vector3((color.X + color.Y + color.Z) / 3);
        var shade = Vector3.Lerp(color * new Vector3(0.74f, 0.56f, 0.66f), Vector3.Lerp(grey, color, 1.4f) * new Vector3(0.78f, 0.58f, 0.7f), 0.5f);
        return new(Clamp(shade), color, Clamp(Vector3.Lerp(color, Vector3.One, 0.28f) * new Vector3(1.02f, 1.01f, 0.98f)), gloss);
    }

    public static Glaze Mix(Glaze a, Glaze b, float share) => new(
        Vector3.Lerp(a.Shade, b.Shade, share), Vector3.Lerp(a.Plain, b.Plain, share), Vector3.Lerp(a.Light, b.Light, share), float.Lerp(a.Gloss, b.Gloss, share));

    public static Vector3 Hex(uint color) => new Vector3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255;
    public static Vector3 Clamp(Vector3 color) => Vector3.Clamp(color, Vector3.Zero, Vector3.One);
}
