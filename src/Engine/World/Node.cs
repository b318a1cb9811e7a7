namespace Engine;

/// <summary>A named place in the tree of everything on screen.</summary>
public sealed class Node : IHasNode
{
    /// <summary>So many canvas units are one world unit.</summary>
    internal const float UnitsPerWorld = 100;

    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool alive;
    bool visible = true;
    bool placed;
    bool inCanvas;
    Matrix3x2 toWorld;
    Vector2 position;
    Vector2 scale = Vector2.One;
    Vector2 size;
    Vector2 pivot = new(0.5f);
    float rotation;
    float alpha = 1;
    string? layer;
    int? order;
    bool? blocks;
    Vector2 contentShift;

    /// <summary>Without a parent it lives in the active scene.</summary>
    public Node(string name, Node? parent = null) : this(name, parent ?? Loop.Current.World.Active.Node, Loop.Current.World) =>
        Begin();

    /// <summary>A node that is not yet alive: no notice comes before <see cref="Begin"/>.</summary>
    internal Node(string name, Node? parent, World world)
    {
        Name = name;
        World = world;
        World.NodeCount++;
        if (parent is null or { IsDestroyed: true }) return;
        Parent = parent;
        parent.children.Add(this);
        parent.ChangeLayout();
    }

    Node IHasNode.Node => this;

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    public Scene Scene => SceneOrNull ?? Parent?.Scene ?? World.Kept;
    public bool IsDestroyed { get; private set; }

    /// <summary>Where the node stands, from its scene down, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Whether it is that node or lies below it.</summary>
    public bool IsWithin(Node above)
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node == above) return true;
        return false;
    }

    /// <summary>Its own switch.</summary>
    public bool Visible
    {
        get => visible;
        set
        {
            if (IsDestroyed || visible == value) return;
            visible = value;
            Parent?.ChangeLayout();
            UpdateShown();
        }
    }

    /// <summary>Whether it and all above are visible.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The pivot seen from the parent's pivot, y up; in canvas units below a canvas, else in world units.</summary>
    public Vector2 Position
    {
        get => position;
        set { if (!IsDestroyed && position != value) { position = value; Move(); } }
    }

    /// <summary>Degrees counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set { if (!IsDestroyed && rotation != value) { rotation = value; Move(); } }
    }

    public Vector2 Scale
    {
        get => scale;
        set { if (!IsDestroyed && scale != value) { scale = value; Move(); } }
    }

    public Vector2 Size
    {
        get => size;
        set
        {
            if (IsDestroyed || size == value) return;
            size = value;
            ChangeOwnSize();
        }
    }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (IsDestroyed || pivot == value) return;
            pivot = value;
            ChangeOwnSize();
        }
    }

    /// <summary>In world units, also below a canvas.</summary>
    public Vector2 WorldPosition
    {
        get => ToWorld.Translation;
        set => Position = Parent is null ? value : Vector2.Transform(value, Inverse(Parent.ToWorld)) - Parent.contentShift;
    }

    /// <summary>What it covers, in canvas units from the canvas centre.</summary>
    public Rect ScreenRect
    {
        get
        {
            var (m, low) = (ToScreen, -size * pivot);
            var (a, b) = (Vector2.Transform(low, m), Vector2.Transform(low + size, m));
            var (c, d) = (Vector2.Transform(low + new Vector2(size.X, 0), m), Vector2.Transform(low + new Vector2(0, size.Y), m));
            var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
            var max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
        }
    }

    /// <summary>A screen point in the node's own space, seen from its pivot.</summary>
    public Vector2 ToLocal(Vector2 screenPoint) => Vector2.Transform(screenPoint, Inverse(ToScreen));

    public float Alpha
    {
        get => alpha;
        set { if (!IsDestroyed) alpha = value; }
    }

    public bool Interactable { get; set; } = true;
    public bool Touchable { get; set; } = true;

    /// <summary>Takes the taps on it instead of letting them through; panels, buttons, fields and lists do unless told otherwise.</summary>
    public bool Blocks
    {
        get => blocks ?? components.Exists(static component => component.BlocksTaps && component.Enabled);
        set
        {
            if (blocks == value) return;
            blocks = value;
            World.DrawVersion++;
        }
    }

    /// <summary>Makes this node a target of taps and drags as soon as it is asked for.</summary>
    public Pointer Pointer => Get<Pointer>() ?? Add<Pointer>();

    /// <summary>Null: that of the nearest above.</summary>
    public string? Layer
    {
        get => layer;
        set { if (!IsDestroyed && layer != value) { layer = value; World.DrawVersion++; } }
    }

    /// <summary>Null: that of the nearest above.</summary>
    public int? Order
    {
        get => order;
        set { if (!IsDestroyed && order != value) { order = value; World.DrawVersion++; } }
    }

    public string? Tag { get; set; }
    public int Id { get; set; }

    /// <summary>What of its contents is shown.</summary>
    public Clipping Clip { get; set; }

    /// <summary>The template this node was copied from.</summary>
    public Template<Node> Source => new(Origin is { } origin
        ? origin.Plan.Part(origin.Place)
        : throw new InvalidOperationException($"{Path}: made by code, not copied from a template."));

    internal World World { get; }

    /// <summary>The template it was copied from, and its place there.</summary>
    internal (TemplatePlan Plan, int Place)? Origin { get; set; }
    internal Scene? SceneOrNull { get; init; }
    internal LayoutRule Rule { get; set; } = LayoutRule.None;

    /// <summary>The size that its rule gave it; code may have added to it since.</summary>
    internal Vector2 LaidSize { get; private set; }

    /// <summary>The place that its rule gave it; code may have added to it since.</summary>
    internal Vector2 LaidPosition { get; private set; }

    /// <summary>Moves all below it, whatever its layout.</summary>
    internal Vector2 ContentShift
    {
        get => contentShift;
        set
        {
            if (contentShift == value) return;
            contentShift = value;
            foreach (var child in children) child.Move();
        }
    }

    /// <summary>Its children must be placed anew.</summary>
    internal bool LayoutChanged { get; set; }

    /// <summary>Something further below must be placed anew.</summary>
    internal bool LayoutChangedBelow { get; set; }

    /// <summary>Whether places below it are in canvas units.</summary>
    internal bool InCanvas
    {
        get
        {
            _ = ToWorld;
            return inCanvas;
        }
    }

    /// <summary>From the node's own space, around its pivot, to the World.</summary>
    internal Matrix3x2 ToWorld
    {
        get
        {
            if (placed) return toWorld;
            var parentInCanvas = Parent?.InCanvas ?? false;
            inCanvas = parentInCanvas || HasCanvas;
            var unit = inCanvas && !parentInCanvas ? scale / UnitsPerWorld : scale;
            toWorld = Matrix3x2.CreateScale(unit);
            if (rotation != 0) toWorld *= Matrix3x2.CreateRotation(rotation * MathF.PI / 180);
            toWorld.Translation = position + (Parent?.contentShift ?? default);
            if (Parent is not null) toWorld *= Parent.ToWorld;
            placed = true;
            return toWorld;
        }
    }

    /// <summary>From the node's own space to canvas units from the canvas centre: through the scene's camera outside canvases.</summary>
    internal Matrix3x2 ToScreen => ToWorld * WorldToScreen;

    internal Matrix3x2 WorldToScreen => InCanvas ? Matrix3x2.CreateScale(UnitsPerWorld) : Scene.Camera.Matrix;

    bool HasCanvas
    {
        get
        {
            foreach (var component in components)
                if (component is Canvas) return true;
            return false;
        }
    }

    /// <summary>The component of that type on this node.</summary>
    public T? Get<T>() where T : class
    {
        if (this is T self) return self;
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    /// <summary>The nearest component of that type on a node of that name below this one.</summary>
    public T? Find<T>(string name) where T : class
    {
        foreach (var child in children)
            if (child.Name == name && child.Get<T>() is { } found) return found;
        foreach (var child in children)
            if (child.Find<T>(name) is { } found) return found;
        return null;
    }

    /// <summary>The nearest node of that name below this one.</summary>
    public Node? Find(string name) => Find<Node>(name);

    /// <summary>All components of that type on this node and below it, in tree order.</summary>
    public IReadOnlyList<T> All<T>() where T : class
    {
        var found = new List<T>();
        Collect(found, shownOnly: false);
        return found;
    }

    /// <summary>The nearest component of that type on this node or above it.</summary>
    public T? Above<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        if (!alive) return component;
        component.Create();
        component.UpdateActive();
        return component;
    }

    public void Remove<T>() where T : Component
    {
        if (Get<T>() is not { } component) return;
        components.Remove(component);
        component.Die();
        if (component is Canvas) Move();
        ChangeLayout();
        World.Change();
    }

    /// <summary>Null: the root of its scene.</summary>
    public void SetParent(Node? parent, bool keepWorldPlace = false)
    {
        parent ??= Scene.Node;
        if (IsDestroyed || parent.IsDestroyed || parent == Parent || parent == this) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} cannot be put below itself.");
        var (place, turn, size) = (WorldPosition, WorldRotation, WorldScale);
        Parent?.children.Remove(this);
        Parent?.ChangeLayout();
        Parent = parent;
        parent.children.Add(this);
        parent.ChangeLayout();
        Move();
        if (keepWorldPlace)
        {
            WorldPosition = place;
            Rotation += turn - WorldRotation;
            Scale = size / ScaleAbove;
        }
        World.Change();
        UpdateShown();
    }

    /// <summary>Draws it after its siblings.</summary>
    public void ToFront() => MoveAmongSiblings(toFront: true);

    /// <summary>Draws it before its siblings.</summary>
    public void ToBack() => MoveAmongSiblings(toFront: false);

    /// <summary>Makes it what its template says, for a copy that is used again; what lies below it stays.</summary>
    public void Reset()
    {
        (Size, Position) = (LaidSize, LaidPosition);
        if (Origin is { } origin) origin.Plan.Nodes[origin.Place].Apply(this);
    }

    /// <summary>Lays out this branch at once, so that sizes and places can be read.</summary>
    public void LayoutNow() => Loop.Current.Layout.Run(this);

    /// <summary>Gone for all look-ups at once; its notices come at the frame's end.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Leave();
        World.Dying.Enqueue(this);
    }

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        Leave();
        Bury();
    }

    public void DestroyChildren()
    {
        while (children.Count > 0) children[^1].Destroy();
    }

    public override string ToString() => Path;

    internal void Attach(Component component)
    {
        component.Node = this;
        components.Add(component);
        if (component is Canvas) Move();
        ChangeLayout();
    }

    /// <summary>Brings one node without a template to life.</summary>
    internal void Begin()
    {
        alive = true;
        UpdateShown();
    }

    /// <summary>Brings a whole copy to life: every OnCreate, parents first, then what is shown.</summary>
    internal static void Begin(ReadOnlySpan<Node> copy)
    {
        foreach (var node in copy) node.alive = true;
        foreach (var node in copy) node.CreateAll();
        copy[0].UpdateShown();
    }

    /// <summary>The children of this node must be placed anew.</summary>
    internal void ChangeLayout()
    {
        if (LayoutChanged) return;
        LayoutChanged = true;
        for (var above = Parent; above is { LayoutChangedBelow: false }; above = above.Parent)
            above.LayoutChangedBelow = true;
        if (Get<IArranger>() is not null) Parent?.ChangeLayout();
    }

    /// <summary>Its size or what decides on it has changed: it and its siblings must be placed anew.</summary>
    internal void ChangeOwnSize()
    {
        ChangeLayout();
        Parent?.ChangeLayout();
    }

    /// <summary>Takes what the layout says without asking for another one.</summary>
    internal void LayOut(Vector2 newSize, Vector2 ruledSize, Vector2 newPosition, Vector2 ruledPosition)
    {
        (LaidSize, LaidPosition) = (ruledSize, ruledPosition);
        if (size != newSize)
        {
            size = newSize;
            ChangeLayout();
        }
        if (position == newPosition) return;
        position = newPosition;
        Move();
    }

    internal void UpdateShown()
    {
        var shown = alive && visible && !IsDestroyed && (Parent?.IsShown ?? SceneOrNull is not null);
        if (IsShown == shown) return;
        IsShown = shown;
        World.Change();
        // Notices may add, remove or move siblings: whoever has taken this place is visited too.
        for (var i = 0; i < components.Count;)
        {
            var component = components[i];
            component.UpdateActive();
            if (i < components.Count && components[i] == component) i++;
        }
        for (var i = 0; i < children.Count;)
        {
            var child = children[i];
            child.UpdateShown();
            if (i < children.Count && children[i] == child) i++;
        }
    }

    /// <summary>Sends the last notices of a destroyed branch, parents first.</summary>
    internal void Bury()
    {
        HideAll();
        DestroyAll();
    }

    internal void Collect<T>(List<T> found, bool shownOnly) where T : class
    {
        if (shownOnly && !IsShown) return;
        if (this is T self) found.Add(self);
        foreach (var component in components)
            if (component is T match && (!shownOnly || component.IsActive)) found.Add(match);
        foreach (var child in children) child.Collect(found, shownOnly);
    }

    float WorldRotation => rotation + (Parent?.WorldRotation ?? 0);

    Vector2 WorldScale => scale * ScaleAbove;

    Vector2 ScaleAbove => Parent is null ? Vector2.One : Parent.WorldScale * (InCanvas && !Parent.InCanvas ? 1 / UnitsPerWorld : 1);

    static Matrix3x2 Inverse(Matrix3x2 matrix) => Matrix3x2.Invert(matrix, out var inverse) ? inverse : default;

    /// <summary>Forgets where it and all below it stand in the World.</summary>
    void Move()
    {
        if (!placed) return;
        placed = false;
        foreach (var child in children) child.Move();
    }

    void MoveAmongSiblings(bool toFront)
    {
        if (IsDestroyed || Parent is null || Parent.children[toFront ? ^1 : 0] == this) return;
        Parent.children.Remove(this);
        Parent.children.Insert(toFront ? Parent.children.Count : 0, this);
        Parent.ChangeLayout();
        World.Change();
    }

    void Leave()
    {
        Parent?.children.Remove(this);
        Parent?.ChangeLayout();
        MarkDestroyed();
        World.Change();
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        IsShown = false;
        World.NodeCount--;
        foreach (var child in children) child.MarkDestroyed();
    }

    void CreateAll()
    {
        // A component may remove itself: whoever has taken its place is created too.
        for (var i = 0; i < components.Count;)
        {
            var component = components[i];
            component.Create();
            if (i < components.Count && components[i] == component) i++;
        }
    }

    void HideAll()
    {
        for (var i = 0; i < components.Count; i++) components[i].UpdateActive();
        for (var i = 0; i < children.Count; i++) children[i].HideAll();
    }

    void DestroyAll()
    {
        for (var i = 0; i < components.Count; i++) components[i].Die();
        for (var i = 0; i < children.Count; i++) children[i].DestroyAll();
    }
}
