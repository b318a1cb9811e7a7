namespace Engine;

/// <summary>Canvases and the graphics outside them, back to front: by layer, then order, then tree.</summary>
sealed class DrawList
{
    readonly List<Entry> entries = [];
    int version = -1;
    int layer;
    int order;

    public ReadOnlySpan<Entry> Entries => System.Runtime.InteropServices.CollectionsMarshal.AsSpan(entries);

    public void Update(World world)
    {
        if (version == world.DrawVersion) return;
        version = world.DrawVersion;
        entries.Clear();
        foreach (var scene in world.Scenes) Walk(scene.Node, 0, 0, inCanvas: false);
        Walk(world.Kept.Node, 0, 0, inCanvas: false);
        entries.Sort();
    }

    /// <param name="ownLayer">Null: that of the nearest node above.</param>
    /// <param name="ownOrder">Null: that of the nearest node above.</param>
    public void Add(IDrawable drawable, string? ownLayer, int? ownOrder) =>
        entries.Add(new(drawable.Node, drawable, ownLayer is null ? layer : IndexOf(ownLayer), ownOrder ?? order, entries.Count));

    /// <summary>A canvas inside another is drawn in its place unless it has a layer or order of its own.</summary>
    public static bool StandsAlone(Node node) => (node.Layer is not null || node.Order is not null) && node.Get<Canvas>() is not null;

    void Walk(Node node, int layerAbove, int orderAbove, bool inCanvas)
    {
        if (!node.IsShown || node.Get<Canvas>() is { Enabled: false }) return;
        (layer, order) = (node.Layer is null ? layerAbove : IndexOf(node.Layer), node.Order ?? orderAbove);
        var (ownLayer, ownOrder) = (layer, order);
        if (inCanvas)
        {
            if (StandsAlone(node)) Add(node.Get<Canvas>()!, null, null);
        }
        else
        {
            var before = entries.Count;
            for (var i = 0; i < node.Components.Count; i++)
            {
                var component = node.Components[i];
                if (component is Canvas canvas)
                {
                    Add(canvas, null, null);
                    inCanvas = true;
                    break;
                }
                if (component is Graphic { IsActive: true } graphic) graphic.AddTo(this);
            }
            // A tap target without a picture has its place in the order too.
            if (entries.Count == before && node.Blocks) entries.Add(new(node, null, layer, order, before));
        }
        for (var i = 0; i < node.Children.Count; i++) Walk(node.Children[i], ownLayer, ownOrder, inCanvas);
    }

    /// <summary>An unnamed layer lies behind all others.</summary>
    static int IndexOf(string layer)
    {
        var layers = Screen.Layers;
        for (var i = 0; i < layers.Count; i++)
            if (layers[i] == layer) return i;
        return 0;
    }

    internal readonly record struct Entry(Node Node, IDrawable? Drawable, int Layer, int Order, int Place) : IComparable<Entry>
    {
        public int CompareTo(Entry other) =>
            Layer != other.Layer ? Layer.CompareTo(other.Layer)
            : Order != other.Order ? Order.CompareTo(other.Order)
            : Place.CompareTo(other.Place);
    }
}
