namespace Game;

/// <summary>Furniture in one picture, or in one that moves.</summary>
public sealed class RestaurantFurnitureView : RestaurantFurnitureViewBase
{
    [Wired] WorldImage spriteRenderer = null!;

    Animator? idle;

    public override int drawOrderRange => 1;

    public override void SetDrawOrder(int baseOrder) => Node.Order = baseOrder;

    public override void Pause(bool isPause) => idle?.Speed = isPause ? 0 : 1;

    protected override async Task LoadFurnitureSprite(RestaurantFurniture model)
    {
        idle = model.IsAnimated ? (await LoadAnimation(model).OrNothing())?.Copy(Node) : null;
        if (idle is null) await Show(spriteRenderer, LoadPicture(model));
    }

    static Task<Template<Animator>?> LoadAnimation(RestaurantFurniture model) => model.FurnitureGroupId == 0
        ? AssetDataLoad.LoadRestaurantFurnitureAnimationTemplate<Animator>(model.FurnitureId, model.ArtDirection)
        : AssetDataLoad.LoadRestaurantGroupFurnitureAnimationTemplate<Animator>(model.FurnitureId, model.ArtDirection, model.FurnitureGroupId);

    static Task<Sprite?> LoadPicture(RestaurantFurniture model) => model.FurnitureGroupId == 0
        ? AssetDataLoad.LoadFurniture(model.FurnitureId, model.ArtDirection)
        : AssetDataLoad.LoadFurnitureGroup(model.FurnitureId, model.ArtDirection, model.FurnitureGroupId);
}
