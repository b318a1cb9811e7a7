namespace Game;

/// <summary>A dish that a guest has ordered, and how far it has come. It is in one pair of hands at a time.</summary>
public sealed class CookOrder(RestaurantMissionData mission, OrderedDish dish)
{
    public RestaurantMissionData Mission => mission;

    /// <summary>1 to 3.</summary>
    public int Number => dish.Number;
    public int MissionId => mission.MissionId;
    public int CookingId => dish.CookingId;
    public int Count => dish.Count;
    public int Fund => dish.RewardFund;

    public StatusType Status { get; internal set; }

    /// <summary>As the server wrote it; empty until it cooks.</summary>
    public string? CookingFinishTime
    {
        get;
        internal set => FinishAt = Dates.Read(field = value);
    }

    /// <summary>The same, read once; one that cannot be read counts as passed.</summary>
    public DateTime FinishAt { get; private set; }

    /// <summary>The cook who makes it.</summary>
    public CharacterBase? Cook { get; internal set; }

    /// <summary>The cook's counter on which it waits for its waiter.</summary>
    public RestaurantFurniture? Counter { get; internal set; }

    /// <summary>Where it stands, on a counter or before its guest.</summary>
    public FurnitureActionReservation? Place { get; private set; }

    /// <summary>Whoever is busy with it; what is in nobody's hands can be given out.</summary>
    public CharacterBase? Hands { get; internal set; }

    /// <summary>The server is being asked about it.</summary>
    public bool IsAsking { get; internal set; }

    /// <summary>The next time the server may be told what it has refused.</summary>
    internal DateTime AskAgainAt { get; private set; }

    public bool IsFree => Hands is null && !IsAsking;

    /// <summary>The server has refused it twice: nobody touches it until the next start.</summary>
    public bool IsResting => AskAgainAt == DateTime.MaxValue;

    /// <summary>The tutorial's dishes are done when the player has finished them at once, and not before.</summary>
    public bool WaitsForPlayer { get; internal set; }

    /// <summary>On the stove, by the server's clock.</summary>
    public bool IsCooking(DateTime now) => Status == StatusType.CookingStart && (WaitsForPlayer || FinishAt > now);

    internal void Refuse(DateTime again) => AskAgainAt = AskAgainAt == default ? again : DateTime.MaxValue;

    /// <summary>What was refused before counts no more.</summary>
    internal void Grant() => AskAgainAt = default;

    /// <summary>Sets the dish down, or takes it away.</summary>
    internal void Put(FurnitureActionReservation? place)
    {
        Place?.Dish = null;
        Place = place;
        place?.Dish = this;
    }

    public override string ToString() =>
        $"missionId={MissionId},number={Number},status={Status},cookingFinishTime={CookingFinishTime},cook={Cook?.CharacterId},hands={Hands?.CharacterId}";
}
