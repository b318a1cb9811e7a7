using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>Turns the texts of attributes into values.</summary>
static class Values
{
    static readonly Dictionary<Type, Func<string, object>> Parsers = new()
    {
        [typeof(string)] = text => text.Replace(@"\n", "\n"),
        [typeof(bool)] = text => Switch(text),
        [typeof(int)] = text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException("a whole number"),
        [typeof(float)] = text => Number(text),
        [typeof(double)] = text => (double)Number(text),
        [typeof(Color)] = text => Color.TryParse(text, out var color) ? color : throw new FormatException("a colour like #RRGGBB or #RRGGBBAA"),
        [typeof(Vector2)] = text => Vector(text),
        [typeof(Edges)] = text => Edges(text),
        [typeof(Span)] = text => Numbers(text) switch
        {
            [var same] => new Span(same, same),
            [var from, var to] => new Span(from, to),
            _ => throw new FormatException("one number, or two for a range"),
        },
        [typeof(Fill)] = text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
        {
            [var direction] => new Fill(Name<FillDirection>(direction), 1),
            [var direction, var share] => new Fill(Name<FillDirection>(direction), Number(share)),
            _ => throw new FormatException("a direction and a share like \"right 0.4\""),
        },
        [typeof(Outline)] = text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var color, var width] && Color.TryParse(color, out var parsed)
            ? new Outline(parsed, Number(width))
            : throw new FormatException("a colour and a width like \"#A9331F 4\""),
        [typeof(Ease)] = text => new Ease(Name<Easing>(text)),
        [typeof(Curve)] = text => new Curve(Array.ConvertAll(Parts(text), Vector)),
        [typeof(Gradient)] = text => new Gradient(Array.ConvertAll(Parts(text), GradientKey)),
    };

    static readonly ConcurrentDictionary<Type, Func<string, object>> Enums = new();

    /// <summary>Null: the type is none that can be written as a text.</summary>
    public static Func<string, object>? ParserOf(Type type) =>
        Parsers.TryGetValue(type, out var parser) ? parser
        : type.IsEnum ? Enums.GetOrAdd(type, static type => text => Name(type, text))
        : null;

    public static string[] Parts(string text) => text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    public static bool Switch(string text) => text switch
    {
        "yes" => true,
        "no" => false,
        _ => throw new FormatException("yes or no"),
    };

    public static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException("a number");

    public static float[] Numbers(string text) => Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), Number);

    public static Vector2 Vector(string text) => Numbers(text) switch
    {
        [var both] => new(both),
        [var x, var y] => new(x, y),
        _ => throw new FormatException("two numbers"),
    };

    /// <summary>One value for all sides, two for top and bottom, left and right, or four from the top clockwise.</summary>
    public static Edges Edges(string text) => Numbers(text) switch
    {
        [var all] => new(all, all, all, all),
        [var upright, var across] => new(upright, across, upright, across),
        [var top, var right, var bottom, var left] => new(top, right, bottom, left),
        _ => throw new FormatException("one, two or four numbers"),
    };

    /// <summary>A name like "left" or two shares like "0 0.5".</summary>
    public static Vector2 Pivot(string text) => text switch
    {
        "center" => new(0.5f, 0.5f),
        "left" => new(0, 0.5f),
        "right" => new(1, 0.5f),
        "top" => new(0.5f, 1),
        "bottom" => new(0.5f, 0),
        "topLeft" => new(0, 1),
        "topRight" => new(1, 1),
        "bottomLeft" => new(0, 0),
        "bottomRight" => new(1, 0),
        _ => Vector(text),
    };

    public static T Name<T>(string text) where T : struct, Enum => (T)Name(typeof(T), text);

    static object Name(Type type, string text) =>
        text.Length > 0 && !char.IsDigit(text[0]) && Enum.TryParse(type, text, ignoreCase: true, out var value)
            ? value
            : throw new FormatException($"one of {string.Join(", ", Enum.GetNames(type).Select(name => char.ToLowerInvariant(name[0]) + name[1..]))}");

    static (float, Color) GradientKey(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var time, var color] && Color.TryParse(color, out var parsed)
            ? (Number(time), parsed)
            : throw new FormatException("times with colours like \"0 #FFFFFF, 1 #FF8800\"");
}
