/*
 * Lays out the visible children of a node in a column or a row. The overridden Measure tells what
 * size the contents want, and Arrange places them in the size the node has; both rest on the
 * private Measure and SizeOf, so they count alike. Lengths are kept as along and across the stack,
 * and upright decides which of them is X or Y. Put also serves other widgets that place a child by
 * its corner.
 */
namespace Engine;

public enum Align { Start, Center, End, Fill }

/// <summary>Places its children one after the other.</summary>
public abstract class Stack(bool upright) : Image, IArranger
{
    [Setting] public float Spacing { get; set { field = value; Node?.ChangeLayout(); } }
    [Setting] public Edges Padding { get; set { field = value; Node?.ChangeLayout(); } }
    [Setting] public Align Align { get; set { field = value; Node?.ChangeLayout(); } } = Align.Center;

    void IArranger.Arrange()
    {
        var (size, pivot) = (Node.Size, Node.Pivot);
        var inner = new Vector2(size.X - Padding.Left - Padding.Right, size.Y - Padding.Top - Padding.Bottom);
        var breadth = Across(inner);
        // Three children of 50 with a spacing of 10 use 170: a room of 200 leaves 30, one of 150
        // leaves -20. With nobody growing, the first child then starts at 15 or -10, so an
        // overhang is shared by both ends too.
        var (spare, growth) = Measure(Along(inner), breadth);
        // What is left over lies at both ends, unless somebody grows into it.
        var place = growth > 0 ? 0 : spare / 2;
        foreach (var child in Children)
        {
            var childSize = SizeOf(child, breadth, spare, growth);
            // Fill falls under the last case: a child as broad as the stack gets 0, and one with a
            // breadth of its own is centred.
            var across = Align switch { Align.Start => 0, Align.End => breadth - Across(childSize), _ => (breadth - Across(childSize)) / 2 };
            float left = Padding.Left + (upright ? across : place), top = Padding.Top + (upright ? place : across);
            // A rule shifts a child only across the stack; Y is subtracted because it runs up
            // while top runs down.
            Put(child, childSize, left + (upright ? child.Rule.X : 0), top - (upright ? 0 : child.Rule.Y), size, pivot);
            place += Along(childSize) + Spacing;
        }
    }

    internal override Vector2? Measure(float? width, float? height)
    {
        float paddingX = Padding.Left + Padding.Right, paddingY = Padding.Top + Padding.Bottom;
        float? room = upright ? height - paddingY : width - paddingX, breadth = upright ? width - paddingX : height - paddingY;
        var (spare, growth) = Measure(room ?? 0, breadth);
        float across = 0;
        foreach (var child in Children)
            across = Math.Max(across, Across(room is null ? SizeOf(child, breadth) : SizeOf(child, breadth, spare, growth)));
        // Room less spare is what the children use; with an open room that is 0 - (-170) = 170. A
        // width or height that was given wins over it.
        var content = Make(Math.Max(0, (room ?? 0) - spare), breadth ?? across) + new Vector2(paddingX, paddingY);
        return new(width ?? content.X, height ?? content.Y);
    }

    /// <summary>Places a child by its upper left corner.</summary>
    internal static void Put(Node child, Vector2 size, float left, float top, Vector2 parentSize, Vector2 parentPivot)
    {
        // Turns a corner counted from the upper left into the place of the child's pivot, counted
        // from the parent's with Y up. A 40 by 20 child at left 10, top 5 in a 200 by 100 parent,
        // both pivots 0.5, gets (-70, 35).
        var place = new Vector2(left, parentSize.Y - top - size.Y) + size * child.Pivot - parentSize * parentPivot;
        var (old, laid) = (child.Size, child.LaidSize);
        var ruled = new Vector2(old.X == laid.X ? size.X : laid.X, old.Y == laid.Y ? size.Y : laid.Y);
        child.LayOut(size, ruled, place, place);
    }

    /// <summary>What the children leave of the room, and how many shares of it are wanted.</summary>
    (float Spare, float Growth) Measure(float room, float? breadth)
    {
        // Starts one spacing short, since there is one gap fewer than children; without children
        // the Math.Max below makes it 0.
        float used = -Spacing, growth = 0;
        foreach (var child in Children)
        {
            used += Along(SizeOf(child, breadth)) + Spacing;
            growth += child.Rule.Grow;
        }
        return (room - Math.Max(0, used), growth);
    }

    Vector2 SizeOf(Node child, float? breadth, float spare, float growth)
    {
        var size = SizeOf(child, breadth);
        if (child.Rule.Grow <= 0) return size;
        // A spare of 60 with Grow 1 and 2 adds 20 and 40. A negative spare shrinks the growing
        // children, down to 0 at the least.
        var along = Math.Max(0, Along(size) + spare * child.Rule.Grow / growth);
        if (upright) return size with { Y = along };
        // In another width a text has other lines.
        var (_, height) = Layout.SizeOf(child, along, Align == Align.Fill ? breadth : null);
        return new(along, height ?? breadth ?? 0);
    }

    Vector2 SizeOf(Node child, float? breadth)
    {
        var fill = Align == Align.Fill && (upright ? child.Rule.Width : child.Rule.Height) is null ? breadth : null;
        var (width, height) = upright ? Layout.SizeOf(child, width: fill) : Layout.SizeOf(child, height: fill);
        // A text too long for a column wraps in it.
        if (upright && width > breadth && child.Rule.Width is null && child.Get<Text>() is not null)
            (width, height) = Layout.SizeOf(child, width: breadth);
        return upright ? new(width ?? breadth ?? 0, height ?? 0) : new(width ?? 0, height ?? breadth ?? 0);
    }

    float Along(Vector2 size) => upright ? size.Y : size.X;
    float Across(Vector2 size) => upright ? size.X : size.Y;
    Vector2 Make(float along, float across) => upright ? new(across, along) : new(along, across);
    ShownChildren Children => new(Node);
}

public sealed class Row() : Stack(upright: false);

public sealed class Column() : Stack(upright: true);

/// <summary>The children of a node that take part in its layout.</summary>
struct ShownChildren(Node node)
{
    readonly IReadOnlyList<Node> children = node.Children;
    int index = -1;

    public readonly Node Current => children[index];
    /// <summary>
    /// Each foreach gets a copy with the index at -1, so loops do not disturb one another.
    /// </summary>
    public readonly ShownChildren GetEnumerator() => this;

    public bool MoveNext()
    {
        // Skipped children take neither room nor spacing.
        while (++index < children.Count)
            if (children[index].Visible) return true;
        return false;
    }
}
