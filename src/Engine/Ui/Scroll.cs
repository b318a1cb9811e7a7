using SkiaSharp;

namespace Engine;

public enum Axis { Vertical, Horizontal, Both }
public enum ScrollMovement { Elastic, Clamped, Free }

/// <summary>Moves its first child and clips it along its axis.</summary>
public class Scroll : Component, IArranger, IPointerListener, IFrontDrawable
{
    const float BarThickness = 8, ShortestBar = 60;

    /// <summary>So near to its edge a drag takes the bar.</summary>
    const float BarReach = 22;

    static readonly Color TrackColor = Color.Parse("#E9CFA2");
    static readonly Color BarColor = Color.Parse("#F2A25A");

    readonly Subject<Unit> moved = new(), dragStart = new(), dragEnd = new();
    ScrollAxis across, down;
    Vector2 dragged;
    bool isBarHeld;

    [Setting] public Axis Axis { get; set; }
    [Setting] public ScrollMovement Movement { get; set; }

    /// <summary>Shows beside the contents where they stand.</summary>
    [Setting] public bool Bar { get; set; }

    /// <summary>1 at the top, 0 at the bottom; across, 0 is left.</summary>
    public float Place
    {
        get
        {
            if (Axis == Axis.Horizontal) return across.Room is > 0 and < double.PositiveInfinity ? (float)(across.Offset / across.Room) : 0;
            return down.Room is > 0 and < double.PositiveInfinity ? (float)(1 - down.Offset / down.Room) : 1;
        }
        set
        {
            Node.LayoutNow();
            Offset = double.IsPositiveInfinity(Room) ? 0 : (Axis == Axis.Horizontal ? value : 1 - value) * Room;
        }
    }

    /// <summary>What is moved: the first child.</summary>
    public virtual Node Content => Node.Children.Count > 0 ? Node.Children[0] : throw new InvalidOperationException($"{Node.Path} has nothing to scroll.");

    /// <summary>Units a second, x to the right and y up.</summary>
    public Vector2 Velocity
    {
        get => new(-across.Velocity, down.Velocity);
        set => (across.Velocity, down.Velocity) = (-value.X, value.Y);
    }

    public Observable<Unit> Moved => moved;
    public Observable<Unit> DragStart => dragStart;
    public Observable<Unit> DragEnd => dragEnd;

    /// <summary>The nearest scroll view at a node or above it.</summary>
    internal static Scroll? Above(Node? node) => node?.Above<Scroll>();

    internal override bool BlocksTaps => true;

    /// <summary>How far the contents have gone past the upper edge, or the left one.</summary>
    public double Offset
    {
        get => Main.Offset;
        set
        {
            Main.MoveTo(value);
            Show();
        }
    }

    /// <summary>How far they can go; infinite in a loop.</summary>
    public double Room => Main.Room;

    ref ScrollAxis Main => ref Axis == Axis.Horizontal ? ref across : ref down;

    public void Stop() => Velocity = default;

    /// <summary>Stops a gliding list; false if it stood still.</summary>
    internal bool Catch()
    {
        var wasFast = Velocity.Length() > 60;
        Stop();
        return wasFast;
    }

    /// <summary>Turns the wheel; false if there is nothing to move.</summary>
    internal bool Turn(float notches)
    {
        if (!Main.CanMove) return false;
        Main.Turn(notches);
        return true;
    }

    void IArranger.Arrange()
    {
        Arrange();
        for (var i = 0; i < Node.Children.Count; i++)
            if (Node.Children[i] != Content) Layout.Hang(Node.Children[i], Node);
    }

    /// <summary>Finds out how far the contents can move, and puts them in their place.</summary>
    internal virtual void Arrange()
    {
        if (Node.Children.Count == 0) return;
        var view = Node.Size;
        var (width, height) = Layout.SizeOf(Content,
            width: Axis == Axis.Vertical && Content.Rule.Width is null ? view.X : null,
            height: Axis == Axis.Horizontal && Content.Rule.Height is null ? view.Y : null);
        var size = new Vector2(width ?? view.X, height ?? view.Y);
        SetRoom(size);
        Stack.Put(Content, size, 0, 0, view, Node.Pivot);
        Show();
    }

    /// <summary>Puts the contents where they stand now.</summary>
    internal virtual void Show()
    {
        var size = Content.Size;
        var spare = (Node.Size - size) / 2;
        // Across the direction of scrolling the contents stand in the middle.
        Stack.Put(Content, size,
            Axis == Axis.Vertical ? spare.X : (float)-Renderer.ToPixel(across.Offset),
            Axis == Axis.Horizontal ? spare.Y : (float)-Renderer.ToPixel(down.Offset), Node.Size, Node.Pivot);
        Tell();
    }

    private protected void Tell() => moved.OnNext(Unit.Default);

    /// <param name="size">That of the contents.</param>
    private protected void SetRoom(Vector2 size, bool endless = false)
    {
        var view = Node.Size;
        (across.View, across.Movement, across.Room) = (view.X, Movement, Axis == Axis.Vertical ? 0 : Free(size.X - view.X));
        (down.View, down.Movement, down.Room) = (view.Y, Movement, Axis == Axis.Horizontal ? 0 : Free(size.Y - view.Y));
        Node.Clip = Axis switch { Axis.Vertical => Clipping.Rows, Axis.Horizontal => Clipping.Columns, _ => Clipping.Rect };

        double Free(double room) => endless ? double.PositiveInfinity : Math.Max(0, room);
    }

    protected internal override void OnUpdate(float dt)
    {
        var real = Math.Min(Time.RealDelta, 0.1f);
        if (across.IsHeld || down.IsHeld)
        {
            across.Measure(dragged.X, real);
            down.Measure(dragged.Y, real);
            dragged = default;
            return;
        }
        if (!across.IsMoving && !down.IsMoving) return;
        across.Step(real);
        down.Step(real);
        Show();
    }

    protected internal override void OnHide()
    {
        across.Release();
        down.Release();
        Stop();
    }

    protected internal override void OnDestroy()
    {
        moved.OnCompleted();
        dragStart.OnCompleted();
        dragEnd.OnCompleted();
    }

    bool IPointerListener.TakesDrag(Vector2 direction) => Axis switch
    {
        Axis.Vertical => down.CanMove && Math.Abs(direction.Y) >= Math.Abs(direction.X),
        Axis.Horizontal => across.CanMove && Math.Abs(direction.X) >= Math.Abs(direction.Y),
        _ => down.CanMove || across.CanMove,
    };

    void IPointerListener.OnPointer(PointerPhase phase, in PointerEvent e)
    {
        switch (phase)
        {
            case PointerPhase.DragStart:
                isBarHeld = Bar && IsAtBar(e.Start);
                if (Axis != Axis.Vertical) across.Hold();
                if (Axis != Axis.Horizontal) down.Hold();
                dragStart.OnNext(Unit.Default);
                break;
            case PointerPhase.Drag:
                var by = new Vector2(Axis == Axis.Vertical ? 0 : -e.Delta.X, Axis == Axis.Horizontal ? 0 : e.Delta.Y);
                // The bar goes with the pointer, and the contents the other way.
                if (isBarHeld) by *= -(float)Room / Math.Max(1, BarWay - BarLength);
                across.Drag(by.X);
                down.Drag(by.Y);
                if (!isBarHeld) dragged += by;
                Show();
                break;
            case PointerPhase.DragEnd:
                across.Release();
                down.Release();
                dragEnd.OnNext(Unit.Default);
                break;
        }
    }

    bool IsUpright => Axis != Axis.Horizontal;

    float BarWay => IsUpright ? Node.Size.Y : Node.Size.X;

    float BarLength => Math.Max(ShortestBar, BarWay * BarWay / (BarWay + (float)Room));

    bool IsAtBar(Vector2 place)
    {
        var view = Node.ScreenRect;
        return Room is > 0 and < double.PositiveInfinity && (IsUpright ? view.Right - place.X : place.Y - view.Y) < BarReach;
    }

    void IFrontDrawable.DrawFront(Painter painter)
    {
        if (!Bar) return;
        var room = (float)Room;
        if (room is <= 0 or float.PositiveInfinity) return;
        var area = Painter.AreaOf(Node);
        var from = Math.Clamp((float)Offset / room, 0, 1) * (BarWay - BarLength);
        painter.Fill(BarArea(0, BarWay), TrackColor, BarThickness / 2);
        painter.Fill(BarArea(from, BarLength), BarColor, BarThickness / 2);

        SKRect BarArea(float start, float extent) => IsUpright
            ? SKRect.Create(area.Right - BarThickness, area.Top + start, BarThickness, extent)
            : SKRect.Create(area.Left + start, area.Bottom - BarThickness, extent, BarThickness);
    }
}
