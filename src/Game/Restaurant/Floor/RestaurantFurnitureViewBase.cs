namespace Game;

/// <summary>A piece of furniture on the floor.</summary>
public abstract class RestaurantFurnitureViewBase : RestaurantContentBase
{
    [Wired] Node animationParentObject = null!;

    Animator? idle;

    /// <summary>What moves is drawn over all pictures of the piece.</summary>
    protected Node AnimationParent => animationParentObject;

    /// <summary>Stands the piece on its cells and loads its pictures.</summary>
    public async Task Initialize(RestaurantFurniture model)
    {
        InitializeContentBase(new(model.Cell.Z, model.ContentSize, model.ContentRect));
        Node.Name = model.ToString();
        Node.WorldPosition = Place(model);
        Node.Scale = new(model.IsMirrored ? -1 : 1, 1);
        if (model.IsParentGroupFurniture) return;
        idle = (await LoadAnimation(model).OrNothing())?.Copy(animationParentObject);
        await LoadFurnitureSprite(model, isMoving: idle is not null);
    }

    public override void Pause(bool isPause) => idle?.Speed = isPause ? 0 : 1;

    protected abstract Task LoadFurnitureSprite(RestaurantFurniture model, bool isMoving);

    protected static async Task Show(WorldImage image, Task<Sprite?> sprite) => image.Sprite = await sprite;

    static Task<Template<Animator>?> LoadAnimation(RestaurantFurniture model)
    {
        var (id, direction, groupId) = (model.FurnitureId, model.ArtDirection, model.FurnitureGroupId);
        return model.AnimationType switch
        {
            FurnitureAnimationType.Animation => groupId == 0
                ? AssetDataLoad.LoadRestaurantFurnitureAnimationTemplate<Animator>(id, direction)
                : AssetDataLoad.LoadRestaurantGroupFurnitureAnimationTemplate<Animator>(id, direction, groupId),
            FurnitureAnimationType.Custom => groupId == 0
                ? AssetDataLoad.LoadRestaurantFurnitureAnimationCustomTemplate<Animator>(id)
                : AssetDataLoad.LoadRestaurantGroupFurnitureAnimationCustomTemplate<Animator>(id, groupId),
            _ => Task.FromResult<Template<Animator>?>(null),
        };
    }

    /// <summary>The middle of the footprint's width, at the height of its nearest cell.</summary>
    static Vector2 Place(RestaurantFurniture model)
    {
        var rect = model.ContentRect;
        var nearest = FloorGeometry.ToWorld(new(rect.left, rect.bottom));
        var across = (rect.right - rect.left - (rect.top - rect.bottom)) * FloorGeometry.CellWidth / 4;
        return nearest + new Vector2(across, model.Cell.Z * FloorGeometry.LevelHeight);
    }
}
