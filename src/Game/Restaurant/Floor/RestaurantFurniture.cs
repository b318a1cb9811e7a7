namespace Game;

/// <summary>One placed piece of furniture, or one member of a group that together makes a piece.</summary>
public sealed class RestaurantFurniture
{
    const int Group = 1;

    readonly RestaurantLayoutMaster layoutMaster;
    readonly FurnitureMaster furnitureMaster;
    readonly List<FurnitureActionReservation> actionReservations = [];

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
    public FurnitureAnimationType AnimationType => (FurnitureAnimationType)furnitureMaster.AnimationType;
    public Direction Direction => (Direction)layoutMaster.Direction;

    public long FurnitureGroupId { get; }
    public Cell Cell { get; }
    public RestaurantContentSize ContentSize { get; }
    public RestaurantContentRect ContentRect { get; }

    /// <summary>Its spots for people and dishes.</summary>
    public IReadOnlyList<FurnitureActionReservation> ActionReservations => actionReservations;

    /// <summary>Something cooks on it.</summary>
    public bool IsCooking { get; internal set; }

    /// <summary>Made of its members alone: it has no picture and takes no cell.</summary>
    public bool IsParentGroupFurniture => furnitureMaster.ContentType == Group && FurnitureGroupId == 0;

    /// <summary>SW and NW are shown as mirror images of SE and NE.</summary>
    public bool IsMirrored => Direction is Direction.SW or Direction.NW;

    public Direction ArtDirection => Direction switch
    {
        Direction.SW => Direction.SE,
        Direction.NW => Direction.NE,
        _ => Direction,
    };

    public bool IsFreeActionReservation(ActionType type) => actionReservations.Exists(spot => spot.ActionType == type && spot.IsFree);

    /// <summary>A free spot of that kind, drawn by lot.</summary>
    public FurnitureActionReservation? GetFreeActionPosition(ActionType type, Random random)
    {
        FurnitureActionReservation? drawn = null;
        var free = 0;
        foreach (var spot in actionReservations)
            if (spot.ActionType == type && spot.IsFree && random.Next(++free) == 0) drawn = spot;
        return drawn;
    }

    /// <summary>Places from which the same is done are one spot.</summary>
    internal void Add(ActionPositionMaster position)
    {
        var type = (ActionType)position.ActionType;
        var point = Cell + position.GetAnimationOffSetPosition();
        if (actionReservations.Find(other => other.ActionType == type && other.AnimationPoint == point) is not { } spot)
            actionReservations.Add(spot = new(this, type, point, position.ActionLinkId));
        spot.Add(position);
    }

    public override string ToString() => $"furniture_{FurnitureId}_{furnitureMaster.Name}_{Cell}";
}
