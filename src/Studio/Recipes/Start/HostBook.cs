/*
 * Defines the poses of the two hosts, a fox with various props and a bird with a pencil. The list
 * is built once, and both methods read it: Firings offers the poses for rendering, and Recipes
 * turns each into a picture under the same name.
 */
using Studio.Clay;
using Studio.Clay.Figures;
using Studio.Clay.Start;
using Studio.Drawing;
using static Studio.Clay.Forms;

namespace Studio.Recipes.Start;

/// <summary>The two hosts as they stand where there is nothing else to show, and where they ask for the player's name.</summary>
sealed class HostBook : IClayBook, IRecipeBook
{
    /// <summary>
    /// The portrait's scale and its stated size both use Sharp and have to stay equal.
    /// </summary>
    const float Sharp = 4.5f, Holding = 1.2f;

    static readonly Firing[] Poses =
    [
        Fox("Peek", 106, 106, Props.Toes), Fox("Gift", 8, 8, Props.Gift, Holding), Fox("Basket", 8, 8, Props.Basket, Holding),
        Fox("Shirt", 24, 118, Props.Shirt, mouth: Mood.MouthLaugh), Fox("Glass", 24, 118, Props.Glass), Fox("Coin", 24, 118, Props.Coin, mouth: Mood.MouthLaugh),
        StartBook.Bird("pellowindPencil", new(V(-52, 62, 4), V(52, 62, 4), 0.08f, Writes: true), Sharp),
    ];

    static Firing Fox(string name, float leftArm, float rightArm, Action<Model, int, Vector3> held, float reach = 0.12f, Mood mouth = Mood.Plain)
    {
        // One portrait supplies both fingerprint and picture, so the two describe the same pose.
        var portrait = new Portrait(Species.Of("1f98a"), "cook", 2) { Scale = Sharp, LeftArm = leftArm, RightArm = rightArm, Reach = reach, Mouth = mouth, Shadow = false, Held = held };
        return new($"start/tovrik{name}", portrait.Fingerprint, () => (portrait.Render(), null)) { Size = Portrait.SizeAt(Sharp) };
    }

    public IEnumerable<Firing> Firings() => Poses;

    public IEnumerable<Recipe> Recipes() => Poses.Select(pose => StartBook.Picture(pose.Name, pose, 1.5f));
}
