/*
 * Crosses six tones with two heights and two states into 24 recipes, such as ui/buttonCoral and
 * ui/buttonCoralBigPressed, each sized and painted by Pill.
 */
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>Pills that stretch to any width, raised and pressed.</summary>
sealed class Buttons : IRecipeBook
{
    static readonly (string Name, Tone Tone)[] Tones =
    [
        ("Coral", Tone.Coral), ("Gold", Tone.Gold), ("White", Tone.White), ("Green", Tone.Green), ("Blue", Tone.Blue), ("Off", Tone.Off),
    ];

    public IEnumerable<Recipe> Recipes() =>
        from tone in Tones
        from size in new[] { ("", 88f), ("Big", 122f) }
        from pressed in new[] { false, true }
        select Pill($"ui/button{tone.Name}{size.Item1}{(pressed ? "Pressed" : "")}", size.Item2, tone.Tone, pressed ? 6 : 0);

    /// <summary>
    /// The borders take all but 1 unit of the height (40 + 47 of 88) and all but 12 of the width,
    /// so only the middle stretches and the round ends keep their form.
    /// </summary>
    static Recipe Pill(string name, float height, Tone tone, float sunk)
    {
        // A height of 88 gives round 40 and width 104. Pressed, the top moves down by 6 and the
        // lip shrinks from 8 to 2, so the face stays 80 high and the foot stays at 88.
        float round = (height - 8) / 2, width = round * 2 + 24;
        return new(name, width, height, canvas => canvas.Button(0, sunk, width, height - sunk, tone, round, 8 - sunk))
        {
            Border = new(round, round + 6, round + 7, round + 6),
            Margin = new(4, 14, 20, 14),
        };
    }
}
