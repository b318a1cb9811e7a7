/*
 * Writes the value of one track at a given time to its node or the graphic on it. Show reads
 * sprites and visibility from the last key reached, through Last; all other kinds are blended by
 * Key.At and written by Set. It keeps no time of its own, so times may come in any order.
 */
namespace Engine;

/// <summary>One track on its node.</summary>
sealed class BoundTrack(Track track, Node node)
{
    readonly Key[] keys = track.Keys;
    /// <summary>
    /// Looked up once. Without a graphic, colour and sprite tracks do nothing.
    /// </summary>
    readonly Graphic? graphic = node.Get<Graphic>();

    public void Show(float time)
    {
        // The animator keeps bound clips, so a node can be destroyed while its track lives on.
        if (node.IsDestroyed) return;
        switch (track.What)
        {
            case TrackKind.Sprite:
                var sprite = Last(time).Sprite;
                if (graphic is Image image) image.Sprite = sprite;
                else if (graphic is WorldImage picture) picture.Sprite = sprite;
                break;
            case TrackKind.Visible:
                node.Visible = Last(time).Value.X != 0;
                break;
            default:
                Set(Key.At(keys, time));
                break;
        }
    }

    /// <summary>What cannot be half way changes at its key.</summary>
    Key Last(float time)
    {
        // Begins at 1, so the first key also holds before its time. With keys at 0 and 0.5, a time
        // of 0.5 already gives the second.
        var next = 1;
        while (next < keys.Length && keys[next].Time <= time) next++;
        return keys[next - 1];
    }

    void Set(Vector4 value)
    {
        // Single numbers lie in X, even for the Y and ScaleY tracks; the other axis keeps what the
        // node has now.
        switch (track.What)
        {
            case TrackKind.X: node.Position = node.Position with { X = value.X }; break;
            case TrackKind.Y: node.Position = node.Position with { Y = value.X }; break;
            case TrackKind.Position: node.Position = new(value.X, value.Y); break;
            case TrackKind.Scale: node.Scale = new(value.X, value.Y); break;
            case TrackKind.ScaleX: node.Scale = node.Scale with { X = value.X }; break;
            case TrackKind.ScaleY: node.Scale = node.Scale with { Y = value.X }; break;
            case TrackKind.Rotation: node.Rotation = value.X; break;
            case TrackKind.Alpha: node.Alpha = value.X; break;
            case TrackKind.Color: if (graphic is not null) graphic.Color = ColorProperty.ToColor(value); break;
        }
    }
}
