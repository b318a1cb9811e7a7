/*
 * Adapters that let one generic tween read and write different properties as a Vector4.
 * PropertyTween reads the start with Get and writes each step with Set; when it has lost some axes
 * to another tween, it calls Get again to keep those. The adapter's type is also the key under
 * which Claims finds tweens that compete.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Something of a node or graphic that tweens move, up to four numbers wide.</summary>
/// <remarks>Each is a type, not a pair of delegates: so a running tween costs little more than the assignment.</remarks>
interface IProperty
{
    static abstract Vector4 Get(IHasNode x);
    static abstract void Set(IHasNode x, Vector4 value);
}

/// <summary>
/// The casts in these adapters are unchecked, so whoever makes the tween must pair each with a
/// target of the right class: here a Node. Unused numbers are read as 0 and ignored when written.
/// </summary>
readonly struct PlaceProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Node>(x).Position, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Node>(x).Position = new(value.X, value.Y);
}

/// <summary>
/// PropertyTween claims this as PlaceProperty, so a tween in world space and one in local space
/// compete for the same axes.
/// </summary>
readonly struct WorldPlaceProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Node>(x).WorldPosition, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Node>(x).WorldPosition = new(value.X, value.Y);
}

readonly struct ScaleProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Node>(x).Scale, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Node>(x).Scale = new(value.X, value.Y);
}

/// <summary>
/// In degrees: a tween with Goal.Turn takes the short way round by 360.
/// </summary>
readonly struct TurnProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Node>(x).Rotation, 0, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Node>(x).Rotation = value.X;
}

readonly struct AlphaProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Node>(x).Alpha, 0, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Node>(x).Alpha = value.X;
}

readonly struct ColorProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => From(Unsafe.As<Graphic>(x).Color);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Graphic>(x).Color = ToColor(value);

    /// <summary>
    /// Also used for tints, colour tracks and gradient routes, so all agree on the order R, G, B,
    /// A.
    /// </summary>
    public static Vector4 From(Color color) => new(color.R, color.G, color.B, color.A);
    public static Color ToColor(Vector4 value) => new(value.X, value.Y, value.Z, value.W);
}

/// <summary>
/// Claimed apart from the colour, so a tween of each can run on one graphic without taking axes
/// from the other.
/// </summary>
readonly struct TintProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => ColorProperty.From(Unsafe.As<Graphic>(x).Tint);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Graphic>(x).Tint = ColorProperty.ToColor(value);
}

readonly struct BrightnessProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Graphic>(x).Brightness, 0, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Graphic>(x).Brightness = value.X;
}

readonly struct FactorProperty : IProperty
{
    public static Vector4 Get(IHasNode x) => new(Unsafe.As<Blur>(x).Factor, 0, 0, 0);
    public static void Set(IHasNode x, Vector4 value) => Unsafe.As<Blur>(x).Factor = value.X;
}
