namespace Game;

/// <summary>The colours in which a tile is shown, and how much of the blue glass over covered tiles is seen.</summary>
readonly record struct TileLook(Color Tint, float MaskAmount, float Glass)
{
    public static readonly Color Mask = new(0x8C / 255f, 0xC6 / 255f, 0xEE / 255f);

    public static readonly TileLook Plain = new(Color.White, 0, 0);
    public static readonly TileLook Gray = new(new(0.6f, 0.68f, 0.84f), 0.2f, 0);

    /// <summary>Covered tiles sink into blue, the deeper the lower they lie.</summary>
    public static TileLook Covered(int layer) => layer switch
    {
        0 => new(new(0.92f, 0.95f, 0.98f), 0, 1),
        1 => new(Color.White, 0, 0.88f),
        _ => Plain
    };

    public static TileLook Lerp(TileLook from, TileLook to, float share) => new(
        Color.Lerp(from.Tint, to.Tint, share),
        float.Lerp(from.MaskAmount, to.MaskAmount, share),
        float.Lerp(from.Glass, to.Glass, share));
}
