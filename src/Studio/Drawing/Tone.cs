using SkiaSharp;

namespace Studio.Drawing;

/// <summary>A main colour with the darker one of its lower edge.</summary>
public readonly record struct Tone(SKColor Main, SKColor Edge)
{
    public static readonly Tone
        Coral = new("F2684A", "C9472E"),
        Gold = new("FFC94A", "D99A1E"),
        White = new("FFFFFF", "E3C9A4"),
        Green = new("4FBF9F", "2F9678"),
        Blue = new("5FB4EC", "3A86BE"),
        Red = new("E8604C", "B93E2C"),
        Orange = new("F0A030", "B86A14"),
        Wood = new("C98F5A", "95602F"),
        Off = new("D8CBBB", "B5A592"),

        /// <summary>For pieces that the game tints itself.</summary>
        Grey = new("FEFEFE", "BEBEBE");

    Tone(string main, string edge) : this(Ink.Hex(main), Ink.Hex(edge)) { }

    public bool IsWhite => Main == Ink.White;

    /// <summary>The outline of white lettering on this colour.</summary>
    public SKColor Outline => Edge.Darker(0.12f);
}
