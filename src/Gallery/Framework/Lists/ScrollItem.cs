namespace Gallery;

/// <summary>Shows one entry of a <see cref="ScrollViewController"/>.</summary>
public abstract class ScrollItem : Component
{
    /// <param name="count">The entry's number.</param>
    public abstract void UpdateItem(int count);

    public virtual void SelectUpdate() { }
}
