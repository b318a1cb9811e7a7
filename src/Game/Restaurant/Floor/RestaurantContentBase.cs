namespace Game;

/// <summary>Anything that stands on the floor and is drawn by its depth.</summary>
public abstract class RestaurantContentBase : Component
{
    readonly List<RestaurantContentBase> inclusionContentList = [];

    public RestaurantContentVolume Volume { get; private set; }

    /// <summary>True while another thing draws this one as part of itself, like a chair its guest.</summary>
    public bool IsInclusionByOtherContent { get; private set; }

    protected List<RestaurantContentBase> InclusionContentList => inclusionContentList;

    /// <summary>How many drawing orders in a row this thing takes.</summary>
    public abstract int drawOrderRange { get; }

    public abstract void SetDrawOrder(int baseOrder);

    public void InitializeContentBase(RestaurantContentVolume volume)
    {
        Volume = volume;
        inclusionContentList.Clear();
        IsInclusionByOtherContent = false;
    }

    /// <summary>Stands on another cell now.</summary>
    public void SetActiveGrid(Cell cell) => Volume = Volume with { Rect = new(cell.X, cell.X, cell.Y, cell.Y) };

    /// <summary>Stops what moves by itself.</summary>
    public virtual void Pause(bool isPause) { }

    public void Include(RestaurantContentBase content)
    {
        content.IsInclusionByOtherContent = true;
        if (!inclusionContentList.Contains(content)) inclusionContentList.Add(content);
    }

    public void Exclude(RestaurantContentBase content)
    {
        content.IsInclusionByOtherContent = false;
        inclusionContentList.Remove(content);
    }
}
