using System.Globalization;
using System.Text.RegularExpressions;

namespace Studio.Sounds;

/// <summary>One note of an effect: pitches in Hertz, times in seconds.</summary>
readonly partial record struct Note(float From, float To, float Start, float Length, float Loudness)
{
    /// <summary>Reads "C5>G5@0.1~0.2*0.5"; null if it is none.</summary>
    public static Note? Read(string text)
    {
        if (Form.Match(text) is not { Success: true } match) return null;
        var from = Pitch(match.Groups[1].Value);
        return new(from, match.Groups[2].Success ? Pitch(match.Groups[2].Value) : from, Value(3, 0), Value(4, 0), Value(5, 1));

        float Value(int group, float fallback) => match.Groups[group].Success ? float.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture) : fallback;
    }

    /// <summary>The pitch of a note name, "A4" is 440.</summary>
    public static float Pitch(string name)
    {
        var step = "C D EF G A B".IndexOf(name[0]) + (name[1] == '#' ? 1 : 0);
        return 440 * MathF.Pow(2, (step - 9) / 12f + (name[^1] - '4'));
    }

    [GeneratedRegex(@"^([A-G]#?\d)(?:>([A-G]#?\d))?(?:@([\d.]+))?(?:~([\d.]+))?(?:\*([\d.]+))?$")]
    static partial Regex Form { get; }
}
