namespace Game;

/// <summary>Furniture in one picture, or in one that moves.</summary>
public sealed class RestaurantFurnitureView : RestaurantFurnitureViewBase
{
    [Wired] WorldImage spriteRenderer = null!;

    public override int drawOrderRange => 1;

    public override void SetDrawOrder(int baseOrder) => Node.Order = baseOrder;

    protected override async Task LoadFurnitureSprite(RestaurantFurniture model, bool isMoving)
    {
        // An animation for the facing shows the piece itself.
        if (isMoving && model.AnimationType == FurnitureAnimationType.Animation) return;
        var (id, direction, groupId) = (model.FurnitureId, model.ArtDirection, model.FurnitureGroupId);
        await Show(spriteRenderer, groupId == 0 ? AssetDataLoad.LoadFurniture(id, direction) : AssetDataLoad.LoadFurnitureGroup(id, direction, groupId));
    }
}
