/*
 * Carries the settings of one tutorial command from JSON to typed values. Read makes the record,
 * and the two getters turn its direction strings into enum values when a command runs.
 */
using System.Text.Json;

namespace Game;

/// <summary>What a command is told; each reads its own part.</summary>
public sealed record TutorialCommandParameterData
{
    public string ArrowTarget { get; init; } = "";
    public string ArrowDirection { get; init; } = "";
    public string ExplainDirection { get; init; } = "";
    public int StoryId { get; init; }

    /// <summary>What cannot be read is logged and counts as empty.</summary>
    public static TutorialCommandParameterData Read(string? json)
    {
        // No text, or the JSON word null below, gives the same empty record as a mistake, so
        // callers never get null.
        if (string.IsNullOrEmpty(json)) return new();
        try
        {
            return JsonSerializer.Deserialize<TutorialCommandParameterData>(json) ?? new();
        }
        catch (JsonException mistake)
        {
            Log.Error($"A command of the tutorial cannot be read: {mistake.Message}");
            return new();
        }
    }

    /// <summary>
    /// An empty or unknown name points up. The full Game.ArrowDirection is needed because the
    /// string property hides the enum here.
    /// </summary>
    public ArrowDirection GetArrowDirection() => Enum.TryParse<ArrowDirection>(ArrowDirection, out var direction) ? direction : Game.ArrowDirection.Up;

    public ExplainDirection GetExplainDirection() =>
        Enum.TryParse<ExplainDirection>(ExplainDirection, out var direction) ? direction : Game.ExplainDirection.Center;
}
