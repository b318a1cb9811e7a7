namespace Data;

/// <summary>The space that a thing takes on the floor, by which the drawing order is found.</summary>
public readonly record struct RestaurantContentVolume(int Level, RestaurantContentSize Size, RestaurantContentRect Rect)
{
    /// <summary>Whether this thing is drawn over the other one.</summary>
    public bool IsDepthFront(RestaurantContentVolume other)
    {
        var (a, b) = (Rect, other.Rect);
        if (Size.height <= 0) return other.Size.height <= 0 && Size.Area < other.Size.Area;
        if (other.Size.height <= 0) return true;
        if (Level > other.Level) return a.Overlaps(b) || a.top <= b.top && a.right <= b.right;
        if (Level == other.Level && a.Overlaps(b))
        {
            if (!a.IsInside(b) && !b.IsInside(a)) return false;
            return a.left < b.left && a.top <= b.top || a.bottom < b.bottom && a.right < b.right;
        }
        return a.top < b.bottom && a.left <= b.right || a.right < b.left && a.bottom <= b.top;
    }
}
