using Database.Restaurants;

namespace Restaurants;

/// <summary>One placed piece of furniture, or one member of a group that together makes a piece.</summary>
public sealed class RestaurantFurniture
{
    const int GROUP = 1;

    readonly RestaurantLayoutMaster layoutMaster;
    readonly FurnitureMaster furnitureMaster;

    public RestaurantFurniture(RestaurantLayoutMaster layoutMaster, FurnitureMaster furnitureMaster, FurnitureGroupMaster? member = null)
    {
        this.layoutMaster = layoutMaster;
        this.furnitureMaster = furnitureMaster;

        var anchor = layoutMaster.GetPosition();
        Cell = anchor;
        ContentSize = new(furnitureMaster.Width, furnitureMaster.Height, furnitureMaster.Depth);
        if (member is not null)
        {
            FurnitureGroupId = member.FurnitureGroupId;
            Cell = new(anchor.X + member.OffsetX, anchor.Y + member.OffsetY, anchor.Z + member.OffsetZ);
            ContentSize = new(member.Width, member.Height, member.Depth);
        }
        ContentRect = new RestaurantContentRect(Cell.X, Cell.X + ContentSize.width - 1, Cell.Y + ContentSize.depth - 1, Cell.Y)
            .Turn(anchor, Direction);
    }

    public int LayoutId => layoutMaster.LayoutId;
    public int FurnitureId => furnitureMaster.FurnitureId;
    public FurnitureType Type => (FurnitureType)furnitureMaster.Type;
    public Direction Direction => (Direction)layoutMaster.Direction;

    public long FurnitureGroupId { get; }
    public Cell Cell { get; }
    public RestaurantContentSize ContentSize { get; }
    public RestaurantContentRect ContentRect { get; }

    /// <summary>Made of its members alone: it has no picture and takes no cell.</summary>
    public bool IsParentGroupFurniture => furnitureMaster.ContentType == GROUP && FurnitureGroupId == 0;

    /// <summary>SW and NW are shown as mirror images of SE and NE.</summary>
    public bool IsMirrored => Direction is Direction.SW or Direction.NW;

    public Direction ArtDirection => Direction switch
    {
        Direction.SW => Direction.SE,
        Direction.NW => Direction.NE,
        _ => Direction,
    };

    public override string ToString() => $"furniture_{FurnitureId}_{furnitureMaster.Name}_{Cell}";
}
