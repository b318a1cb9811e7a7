namespace Game;

/// <summary>A chair in two pictures, so that whoever sits on it is drawn between its back and its front.</summary>
public sealed class RestaurantFurnitureChairView : RestaurantFurnitureViewBase
{
    [Wired] WorldImage backSpriteRenderer = null!;
    [Wired] WorldImage frontSpriteRenderer = null!;

    public override int drawOrderRange
    {
        get
        {
            var range = 2;
            foreach (var content in InclusionContentList) range += content.drawOrderRange;
            return range;
        }
    }

    public override void SetDrawOrder(int baseOrder)
    {
        backSpriteRenderer.Node.Order = baseOrder++;
        foreach (var content in InclusionContentList)
        {
            content.SetDrawOrder(baseOrder);
            baseOrder += content.drawOrderRange;
        }
        frontSpriteRenderer.Node.Order = AnimationParent.Order = baseOrder;
    }

    protected override Task LoadFurnitureSprite(RestaurantFurniture model, bool isMoving)
    {
        var (id, direction, groupId) = (model.FurnitureId, model.ArtDirection, model.FurnitureGroupId);
        return Task.WhenAll(
            Show(backSpriteRenderer, groupId == 0
                ? AssetDataLoad.LoadFurnitureBack(id, direction)
                : AssetDataLoad.LoadFurnitureGroupBack(id, direction, groupId)),
            Show(frontSpriteRenderer, groupId == 0
                ? AssetDataLoad.LoadFurnitureFront(id, direction)
                : AssetDataLoad.LoadFurnitureGroupFront(id, direction, groupId)));
    }
}
