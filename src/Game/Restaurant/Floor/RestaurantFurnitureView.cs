using App;

namespace Restaurants;

/// <summary>Furniture in one picture.</summary>
public sealed class RestaurantFurnitureView : RestaurantFurnitureViewBase
{
    [Wired] WorldImage spriteRenderer = null!;

    public override int drawOrderRange => 1;

    public override void SetDrawOrder(int baseOrder) => spriteRenderer.Node.Order = baseOrder;

    protected override Task LoadFurnitureSprite(RestaurantFurniture model) => Show(spriteRenderer, model.FurnitureGroupId == 0
        ? AssetDataLoad.LoadFurniture(model.FurnitureId, model.ArtDirection)
        : AssetDataLoad.LoadFurnitureGroup(model.FurnitureId, model.ArtDirection, model.FurnitureGroupId));
}
