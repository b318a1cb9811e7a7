using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Game;

public static class StringExtensions
{
    /// <summary>stage_select_id → StageSelectId.</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToUpperCamel(this string? self) => self is null ? null
        : string.Concat(self.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(static part => char.ToUpperInvariant(part[0]) + part[1..]));

    /// <summary>stage_select_id → stageSelectId.</summary>
    [return: NotNullIfNotNull(nameof(self))]
    public static string? SnakeToLowerCamel(this string? self) =>
        self.SnakeToUpperCamel() is [var first, .. var rest] ? char.ToLowerInvariant(first) + rest : self is null ? null : "";

    /// <summary>0 for a text that is no whole number.</summary>
    public static int ToInt(this string? self) => int.TryParse(self, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
