namespace Game;

/// <summary>A spot at a piece of furniture: for one person at a time, or for one dish.</summary>
public sealed class FurnitureActionReservation(RestaurantFurniture furniture, ActionType actionType, Cell animationPoint, int actionLinkId)
{
    readonly List<ActionPositionMaster> positions = [];
    ActionPositionMaster? active;

    public RestaurantFurniture Furniture => furniture;
    public ActionType ActionType => actionType;

    /// <summary>Where the holder sits or reaches, or where the dish stands.</summary>
    public Cell AnimationPoint => animationPoint;

    public int ActionLinkId => actionLinkId;

    /// <summary>Names the spot from one start to the next.</summary>
    public int Id => positions[0].ActionPositionId;

    /// <summary>Of a seat: the spots of the table or counter before it.</summary>
    public IReadOnlyList<FurnitureActionReservation> Links { get; internal set; } = [];

    /// <summary>Whoever is there or on his way.</summary>
    public CharacterBase? Holder { get; private set; }

    /// <summary>The dish that stands here.</summary>
    public CookOrder? Dish { get; internal set; }

    public bool IsFree => Holder is null && Dish is null;

    /// <summary>Where the holder stands; drawn when the spot is taken, if it has several places.</summary>
    public Cell ActionPosition => furniture.Cell + (active ?? positions[0]).GetActionOffSetPosition();

    /// <summary>From there towards what is done.</summary>
    public Direction Facing
    {
        get
        {
            var (from, to) = (ActionPosition, animationPoint);
            return to.Y < from.Y ? Direction.SE : to.Y > from.Y ? Direction.NW : to.X < from.X ? Direction.SW : to.X > from.X ? Direction.NE : Direction.SE;
        }
    }

    public bool Holds(int actionPositionId) => positions.Exists(position => position.ActionPositionId == actionPositionId);

    public void Reserve(CharacterBase character, Random random)
    {
        Holder = character;
        active = positions[random.Next(positions.Count)];
    }

    /// <summary>Does nothing for anybody but the holder.</summary>
    public void Release(CharacterBase character)
    {
        if (Holder == character) Holder = null;
    }

    internal void Add(ActionPositionMaster position) => positions.Add(position);
}
