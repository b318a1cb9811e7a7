namespace Puzzles;

/// <summary>The colours in which a tile is shown.</summary>
readonly record struct TileLook(Color Tint, Color Mask, float MaskAmount)
{
    static readonly Color Shade = new(0x8C / 255f, 0xC6 / 255f, 0xEE / 255f);

    public static readonly TileLook Plain = new(Color.White, Shade, 0);
    public static readonly TileLook Gray = new(new(0.6f, 0.68f, 0.84f), Shade, 0.2f);

    /// <summary>Covered tiles sink into blue, the deeper the lower they lie.</summary>
    public static TileLook Covered(int layer) => layer switch
    {
        0 => new(new(0.84f, 0.90f, 0.97f), Shade, 0.40f),
        1 => new(new(0.93f, 0.95f, 0.98f), Shade, 0.32f),
        _ => Plain
    };

    public static TileLook Lerp(TileLook from, TileLook to, float share) =>
        new(Color.Lerp(from.Tint, to.Tint, share), Shade, float.Lerp(from.MaskAmount, to.MaskAmount, share));
}
