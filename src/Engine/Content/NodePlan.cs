namespace Engine;

/// <summary>One node of a template with all that its attributes say.</summary>
sealed record NodePlan
{
    public required string Name { get; init; }

    /// <summary>Its parent's place in the template; -1 for the root.</summary>
    public required int Parent { get; init; }

    /// <summary>How many nodes the branch has that begins here.</summary>
    public int BranchSize { get; set; } = 1;

    public LayoutRule Rule { get; set; } = new();
    public Vector2? Pivot { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;
    public float Rotation { get; set; }
    public float Alpha { get; set; } = 1;
    public bool Visible { get; set; } = true;
    public bool Interactable { get; set; } = true;
    public bool Touchable { get; set; } = true;
    public bool? Blocks { get; set; }
    public Clipping Clip { get; set; }
    public string? Layer { get; set; }
    public int? Order { get; set; }
    public string? Tag { get; set; }
    public int Id { get; set; }

    public void Apply(Node node)
    {
        node.Rule = Rule;
        if (Pivot is { } pivot) node.Pivot = pivot;
        node.Scale = Scale;
        node.Rotation = Rotation;
        node.Alpha = Alpha;
        node.Visible = Visible;
        node.Interactable = Interactable;
        node.Touchable = Touchable;
        if (Blocks is { } blocks) node.Blocks = blocks;
        node.Clip = Clip;
        node.Layer = Layer;
        node.Order = Order;
        node.Tag = Tag;
        node.Id = Id;
    }
}
