/*
 * Builds the tweens for nodes and graphics: a method packs its goal into a Vector4, picks the
 * property type to write and the easing, and returns the new tween. The tween enters the current
 * loop's runner in its own constructor, so making one is enough to start it, and a current loop
 * must exist by then. Its first write comes later, from the runner, which leaves time to chain
 * delays, loops and callbacks onto the result. Moves, jumps and paths go through Move, which
 * chooses between the parent's units and the world's.
 */
namespace Engine;

/// <summary>The tweens of places, sizes, colours and texts.</summary>
public static class Tweens
{
    /// <summary>Stops every tween and sequence of a node and of all below it, as when it is used for something else.</summary>
    public static void StopTweens(this IHasNode x) => Loop.Current.Tweens.Stop(x.Node);

    /// <summary>In the parent's units, or in world units.</summary>
    public static Tween MoveTo(this IHasNode x, Vector2 place, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, place, seconds, ease);

    /// <summary>
    /// Only packs the two numbers; the overload with a Vector2 does the rest.
    /// </summary>
    public static Tween MoveTo(this IHasNode x, float toX, float toY, float seconds, Ease? ease = null, bool world = false) =>
        x.MoveTo(new Vector2(toX, toY), seconds, ease, world);

    /// <summary>
    /// The 0 for y is a filler and no goal, so Axes.X has to go with it.
    /// </summary>
    public static Tween MoveXTo(this IHasNode x, float to, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, new(to, 0), seconds, ease, Axes.X);

    /// <summary>
    /// The mirror of MoveXTo: 50 becomes (0, 50) with Axes.Y, and the 0 is the filler here.
    /// </summary>
    public static Tween MoveYTo(this IHasNode x, float to, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, new(0, to), seconds, ease, Axes.Y);

    /// <summary>
    /// Goal.Way marks the vector as a distance to cover; with the default, Goal.Place, the same
    /// numbers would name a place.
    /// </summary>
    public static Tween MoveBy(this IHasNode x, Vector2 by, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, by, seconds, ease, goal: Goal.Way);

    /// <summary>Gets there in so many equal jumps; without an easing at an even pace.</summary>
    public static Tween JumpTo(this IHasNode x, Vector2 place, float height, int jumps, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, place, seconds, ease ?? Ease.Linear, route: Routes.Jump(place, height, jumps));

    /// <summary>Along a smooth path through all points, at an even pace before easing.</summary>
    public static Tween Follow(this IHasNode x, Vector2[] points, float seconds, Ease? ease = null, bool world = false) =>
        Move(x, world, default, seconds, ease, route: Routes.Through(points));

    /// <summary>
    /// One number for both axes: 2 becomes (2, 2).
    /// </summary>
    public static Tween ScaleTo(this IHasNode x, float scale, float seconds, Ease? ease = null) => x.ScaleTo(new Vector2(scale), seconds, ease);

    /// <summary>
    /// The vector fills the first two of four numbers, the zeros the rest.
    /// </summary>
    public static Tween ScaleTo(this IHasNode x, Vector2 scale, float seconds, Ease? ease = null) =>
        new PropertyTween<ScaleProperty>(x.Node, new(scale, 0, 0), seconds, Or(ease));

    /// <summary>
    /// Names its axis as MoveXTo does, since the y handed over is 0 and would otherwise be a goal.
    /// </summary>
    public static Tween ScaleXTo(this IHasNode x, float scale, float seconds, Ease? ease = null) =>
        new PropertyTween<ScaleProperty>(x.Node, new(scale, 0, 0, 0), seconds, Or(ease)) { Axes = Axes.X };

    /// <summary>Turns the short way.</summary>
    public static Tween TurnTo(this IHasNode x, float degrees, float seconds, Ease? ease = null) =>
        new PropertyTween<TurnProperty>(x.Node, new(degrees, 0, 0, 0), seconds, Or(ease)) { Goal = Goal.Turn };

    /// <summary>Full turns included.</summary>
    public static Tween TurnBy(this IHasNode x, float degrees, float seconds, Ease? ease = null) =>
        new PropertyTween<TurnProperty>(x.Node, new(degrees, 0, 0, 0), seconds, Or(ease)) { Goal = Goal.Way };

    /// <summary>Swings in changing directions, weaker and weaker, and ends where it began.</summary>
    public static Tween ShakePlace(this IHasNode x, float strength, int swings, float seconds) =>
        new PropertyTween<PlaceProperty>(x.Node, default, seconds, Ease.Linear) { Route = Routes.ShakePlace(strength, swings), IsShake = true };

    /// <summary>
    /// The goal stays at default because the route makes the swings. The easing is fixed to linear
    /// and not offered to the caller.
    /// </summary>
    public static Tween ShakeTurn(this IHasNode x, float degrees, int swings, float seconds) =>
        new PropertyTween<TurnProperty>(x.Node, default, seconds, Ease.Linear) { Route = Routes.ShakeTurn(degrees, swings), IsShake = true };

    /// <summary>The alpha of a node with all below it.</summary>
    public static Tween FadeTo(this IHasNode x, float alpha, float seconds, Ease? ease = null) =>
        new PropertyTween<AlphaProperty>(x.Node, new(alpha, 0, 0, 0), seconds, Or(ease));

    /// <summary>The alpha of one graphic's colour.</summary>
    public static Tween FadeTo(this Graphic x, float alpha, float seconds, Ease? ease = null) =>
        new PropertyTween<ColorProperty>(x, new(0, 0, 0, alpha), seconds, Or(ease)) { Axes = Axes.W };

    /// <summary>
    /// Hands over all four channels and names no axes, so alpha is part of the goal, unlike in
    /// FadeTo, which names Axes.W alone.
    /// </summary>
    public static Tween ColorTo(this Graphic x, Color color, float seconds, Ease? ease = null) =>
        new PropertyTween<ColorProperty>(x, ColorProperty.From(color), seconds, Or(ease));

    /// <summary>
    /// Without an easing it runs linearly and not with Or's default, so the gradient passes at an
    /// even pace.
    /// </summary>
    public static Tween ColorAlong(this Graphic x, Gradient gradient, float seconds, Ease? ease = null) =>
        new PropertyTween<ColorProperty>(x, default, seconds, ease ?? Ease.Linear) { Route = Routes.Along(gradient) };

    /// <summary>
    /// Shares the conversion of ColorTo, but writes another property, so the two have separate
    /// goals.
    /// </summary>
    public static Tween TintTo(this Graphic x, Color tint, float seconds, Ease? ease = null) =>
        new PropertyTween<TintProperty>(x, ColorProperty.From(tint), seconds, Or(ease));

    /// <summary>
    /// The graphic itself is handed over here, not its node as in the moves.
    /// </summary>
    public static Tween BrightnessTo(this Graphic x, float brightness, float seconds, Ease? ease = null) =>
        new PropertyTween<BrightnessProperty>(x, new(brightness, 0, 0, 0), seconds, Or(ease));

    public static Tween FactorTo(this Blur x, float factor, float seconds, Ease? ease = null) =>
        new PropertyTween<FactorProperty>(x, new(factor, 0, 0, 0), seconds, Or(ease));

    /// <summary>Feeds a text letter by letter.</summary>
    public static Tween Reveal(this Text x, string text, float seconds) => new RevealTween(x, text, seconds);

    /// <summary>
    /// A route takes a Vector4 and gives back a function from a number to a Vector4. Follow leaves
    /// the place at default, as its points are already in the route.
    /// </summary>
    static Tween Move(
        IHasNode x, bool world, Vector2 place, float seconds, Ease? ease,
        Axes axes = Axes.All, Goal goal = Goal.Place, Func<Vector4, Func<float, Vector4>>? route = null)
    {
        // The two branches differ only in their type argument, so a setting added to one has to be
        // added to the other as well.
        var to = new Vector4(place, 0, 0);
        return world
            ? new PropertyTween<WorldPlaceProperty>(x.Node, to, seconds, Or(ease)) { Axes = axes, Goal = goal, Route = route }
            : new PropertyTween<PlaceProperty>(x.Node, to, seconds, Or(ease)) { Axes = axes, Goal = goal, Route = route };
    }

    /// <summary>
    /// The easing of every method that doesn't choose its own default; JumpTo fills in linear
    /// before its call gets here.
    /// </summary>
    static Ease Or(Ease? ease) => ease ?? Ease.OutQuad;
}
