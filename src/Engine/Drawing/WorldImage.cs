namespace Engine;

/// <summary>A picture outside canvases, sorted by itself.</summary>
public class WorldImage : Graphic, IMeasured
{
    Vector2 takenPivot = new(0.5f);

    [Setting]
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            value?.Picture.Wake();
            if (Node is not null) TakePivot();
            Node?.ChangeOwnSize();
        }
    }

    /// <summary>Mirrored left to right.</summary>
    [Setting] public bool Flip { get; set; }

    /// <summary>Repeats the picture at its own size.</summary>
    [Setting] public bool Tile { get; set; }

    internal override Picture? Picture => Sprite?.Picture;

    Vector2? IMeasured.Measure(float? width, float? height) => Sprite is null || Tile ? null : Sprite.Size / Node.UnitsPerWorld;

    protected internal override void OnCreate() => TakePivot();

    internal override void Draw(Painter painter)
    {
        if (Sprite is null) return;
        if (Flip) painter.Mirror();
        if (Tile) painter.DrawTiles(Sprite, Painter.AreaOf(Node), 1 / Node.UnitsPerWorld, Effect);
        else painter.Draw(Sprite, Painter.AreaOf(Node), Effect);
    }

    /// <summary>A node without a pivot of its own turns about that of its picture, also when the picture changes.</summary>
    void TakePivot()
    {
        if (Sprite is not null && Node.Pivot == takenPivot) Node.Pivot = takenPivot = Sprite.Pivot;
    }
}
