namespace Game;

public static class ColorStringExtension
{
    /// <summary>The colour of a text like "#E96678"; clear if it is none.</summary>
    public static Color ToColor(this string? self) => Color.TryParse(self, out var color) ? color : default;
}
