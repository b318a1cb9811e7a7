using System.ComponentModel;
using System.Text.RegularExpressions;

namespace Gallery;

/// <summary>Names in other spellings, and texts as values.</summary>
public static partial class StringExtensions
{
    /// <summary>user_name_id → userNameId. What stands before the first small letter stays.</summary>
    public static string ConvertSnakeCaseToCamelCase(this string snake)
    {
        var small = SmallLetter.Match(snake);
        return small.Success ? snake[..small.Index] + SmallAfterLine.Replace(snake[small.Index..], static match => match.Value[1..].ToUpperInvariant()) : snake;
    }

    public static string ConvertCamelCaseToPascalCase(this string camel) =>
        SmallLetter.Replace(camel, static match => match.Value.ToUpperInvariant(), count: 1);

    public static string ConvertSnakeCaseToPascalCase(this string snake) => snake.ConvertSnakeCaseToCamelCase().ConvertCamelCaseToPascalCase();

    /// <summary>The default for a text that is missing or empty; one that cannot be read is logged too.</summary>
    public static T? Parse<T>(this string?[] self, uint index)
    {
        if (index >= self.Length || string.IsNullOrEmpty(self[index])) return default;
        try
        {
            return (T?)TypeDescriptor.GetConverter(typeof(T)).ConvertFromInvariantString(self[index]!);
        }
        catch (Exception failure) when (failure is ArgumentException or FormatException or NotSupportedException or InvalidCastException)
        {
            Log.Error($"Arg parse error. (arg{index} = {self[index]})");
            return default;
        }
    }

    [GeneratedRegex("[a-z]")]
    private static partial Regex SmallLetter { get; }

    [GeneratedRegex("_[a-z]")]
    private static partial Regex SmallAfterLine { get; }
}
