namespace Game;

/// <summary>
/// Paints over the floor what its life goes by: blocked cells red, free spots blue and held ones yellow, dotted lines from seats to
/// their dishes in green and from people to where they are going in white.
/// </summary>
public sealed class FloorMarks : Component
{
    const int Order = 900, DotsOnLine = 8;
    const float Cell = 0.4f, Dot = 0.1f;

    static readonly Color Blocked = new(0.9f, 0.2f, 0.15f, 0.6f), Free = new(0.2f, 0.5f, 1), Held = new(1, 0.8f, 0.1f), Link = new(0.2f, 0.8f, 0.4f);

    readonly List<WorldImage> dots = [];
    int used;

    protected override void OnLateUpdate(float dt)
    {
        used = 0;
        if (Above<RestaurantPresenter>()?.Model is { } model) Mark(model);
        for (var i = used; i < dots.Count; i++) dots[i].Node.Visible = false;
    }

    void Mark(RestaurantModel model)
    {
        foreach (var furniture in model.Furniture.Furnitures)
        {
            if (furniture.ContentSize.IsObstacle)
                foreach (var cell in furniture.ContentRect.Cells()) Add(FloorGeometry.ToWorld(cell), Cell, Blocked);
            foreach (var spot in furniture.ActionReservations)
            {
                Add(FloorGeometry.ToWorld(spot.ActionPosition), Cell / 2, spot.IsFree ? Free : Held);
                foreach (var link in spot.Links) Line(FloorGeometry.ToWorld(spot.AnimationPoint), FloorGeometry.ToWorld(link.AnimationPoint), Link);
            }
        }
        foreach (var character in model.CharacterModelList) Line(character.Position, FloorGeometry.ToWorld(character.Goal), Color.White);
    }

    void Line(Vector2 from, Vector2 to, Color color)
    {
        if (from == to) return;
        for (var i = 0; i <= DotsOnLine; i++) Add(Vector2.Lerp(from, to, (float)i / DotsOnLine), Dot, color);
    }

    void Add(Vector2 place, float size, Color color)
    {
        if (used == dots.Count)
        {
            dots.Add(new Node("dot", Node) { Layer = "Objects", Order = Order }.Add<WorldImage>());
            dots[used].Sprite = Resources.Get<Sprite>("ui/dot");
        }
        var dot = dots[used++];
        (dot.Node.Visible, dot.Node.Position, dot.Node.Size, dot.Node.Scale, dot.Color) = (true, place, new(size), new(1.2f, 0.6f), color);
    }
}
