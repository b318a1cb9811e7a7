namespace Game;

/// <summary>Somebody on the floor, as numbers: where he is, which way he looks, what he does and carries.</summary>
public abstract class CharacterBase(CharacterMaster master, CharacterRole characterRole)
{
    const float SPEED = 1.4f;
    const float SPEED_FANCHARA = 1;

    /// <summary>Tovrik and Pellowind take their time.</summary>
    static readonly int[] Slow = [100020001, 100030001];

    public int CharacterId => master.CharacterId;
    public int PersonId => master.PersonId;
    public string Name => master.Name ?? "";

    /// <summary>His own.</summary>
    public long CostumeId => master.CostumeId;
    public CharacterRole CharacterRole => characterRole;

    /// <summary>In world units from the near corner of the floor; a seat is higher than the cell below it.</summary>
    public Vector2 Position { get; internal set; }
    public Cell CurrentMassPosition { get; internal set; }

    /// <summary>Where he is going, or stands.</summary>
    public Cell Goal { get; internal set; }
    public Direction Direction { get; internal set; } = Direction.SW;

    public bool IsBack => Direction is Direction.NW or Direction.NE;

    public RestaurantModelType Animation { get; private set; }
    public bool IsLoop { get; private set; } = true;

    /// <summary>Goes up with every beginning, also of the same animation.</summary>
    public int AnimationCount { get; private set; }

    /// <summary>The dish in his hands; 0 when they are empty.</summary>
    public int CarriedCookingId { get; internal set; }

    /// <summary>The seat on which he sits, until he gets up.</summary>
    public FurnitureActionReservation? Seat { get; internal set; }

    /// <summary>He is on it, not only on his way.</summary>
    public bool IsSitting { get; internal set; }

    /// <summary>Has no time for others.</summary>
    public bool IsCooking => Animation is RestaurantModelType.CookingFront or RestaurantModelType.CookingBack;

    public float Speed => Slow.Contains(CharacterId) ? SPEED_FANCHARA : SPEED;

    /// <summary>How fast he walks now, in world units a second.</summary>
    public float Pace { get; internal set; }

    /// <summary>Is somebody else from now on, where he is and with what he has.</summary>
    internal void Reset(CharacterMaster other) => master = other;

    internal void Play(RestaurantModelType front, RestaurantModelType back, bool isLoop = true) => Play(IsBack ? back : front, isLoop);

    internal void Play(RestaurantModelType animation, bool isLoop = true)
    {
        if (isLoop && IsLoop && Animation == animation && AnimationCount > 0) return;
        (Animation, IsLoop) = (animation, isLoop);
        AnimationCount++;
    }

    internal void StandOn(Cell cell)
    {
        CurrentMassPosition = Goal = cell with { Z = 0 };
        Position = FloorGeometry.ToWorld(cell);
    }

    public override string ToString() => $"Character={Name}({CharacterId}),role={CharacterRole},cell={CurrentMassPosition}";
}
