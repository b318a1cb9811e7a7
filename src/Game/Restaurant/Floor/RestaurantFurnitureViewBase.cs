namespace Game;

/// <summary>A piece of furniture on the floor.</summary>
public abstract class RestaurantFurnitureViewBase : RestaurantContentBase
{
    /// <summary>Stands the piece on its cells and loads its pictures.</summary>
    public Task Initialize(RestaurantFurniture model)
    {
        InitializeContentBase(new(model.Cell.Z, model.ContentSize, model.ContentRect));
        Node.Name = model.ToString();
        Node.WorldPosition = Place(model);
        Node.Scale = new(model.IsMirrored ? -1 : 1, 1);
        return model.IsParentGroupFurniture ? Task.CompletedTask : LoadFurnitureSprite(model);
    }

    protected abstract Task LoadFurnitureSprite(RestaurantFurniture model);

    protected static async Task Show(WorldImage image, Task<Sprite?> sprite) => image.Sprite = await sprite;

    /// <summary>The middle of the footprint's width, at the height of its nearest cell.</summary>
    static Vector2 Place(RestaurantFurniture model)
    {
        var rect = model.ContentRect;
        var nearest = FloorGeometry.ToWorld(new(rect.left, rect.bottom));
        var across = (rect.right - rect.left - (rect.top - rect.bottom)) * FloorGeometry.CellWidth / 4;
        return nearest + new Vector2(across, model.Cell.Z * FloorGeometry.LevelHeight);
    }
}
