namespace Game;

/// <summary>
/// The life of one restaurant level: who is there, what they do, and where each dish is. It knows no picture. Nobody is sent by
/// somebody else: whoever has nothing to do asks what there is.
/// </summary>
public sealed partial class RestaurantModel : IDisposable
{
    const float AskSeconds = 1;
    const int PlacesToChooseFrom = 16;

    /// <summary>After a longer pause nobody goes on from where he stood.</summary>
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    readonly RestaurantSurroundings surroundings;
    readonly RestaurantMaster restaurant;
    readonly CharacterStateController characterStates;
    readonly List<CharacterBase> characterModelList = [];
    readonly Dictionary<CharacterBase, float> askedIn = [];
    readonly IDisposable changes;

    /// <summary>Where guests sit and cooks stand.</summary>
    readonly Cell[] faces;

    /// <summary>Where cooks and waiters have to do.</summary>
    readonly Cell[] workplaces;
    bool isCleared, hasEntrance;

    /// <summary>Seconds until somebody looks whether all guests are there; endless while they are.</summary>
    float guestsIn;

    /// <summary>The last moment in which life went on.</summary>
    DateTime steppedAt;

    /// <param name="furniture">Filled for this level.</param>
    /// <param name="floor">With the furniture's cells marked.</param>
    public RestaurantModel(RestaurantSurroundings surroundings, RestaurantMaster restaurant, FurnitureManager furniture, FloorMap floor)
    {
        (this.surroundings, this.restaurant, Furniture, Floor) = (surroundings, restaurant, furniture, floor);
        characterStates = new(surroundings.Preferences);
        Works = new(this);
        Missions = new(surroundings, restaurant);
        var spots = furniture.Furnitures.SelectMany(piece => piece.ActionReservations).ToLookup(spot => spot.ActionType);
        workplaces = [.. new[] { ActionType.Cooking, ActionType.Storage, ActionType.Take }.SelectMany(type => spots[type]).Select(spot => spot.ActionPosition)];
        faces = [.. spots[ActionType.Furniture].Select(seat => seat.AnimationPoint), .. spots[ActionType.Cooking].Select(stove => stove.ActionPosition)];
        changes = Missions.OnUpdateMissions.Subscribe(_ => guestsIn = 0);
        Populate();
    }

    public MissionController Missions { get; }
    public FurnitureManager Furniture { get; }
    public FloorMap Floor { get; }

    /// <summary>Everybody on the floor.</summary>
    public IReadOnlyList<CharacterBase> CharacterModelList => characterModelList;

    public Cell Entrance { get; private set; }

    /// <summary>How long somebody reaches for a thing: as long as he is seen to do it.</summary>
    public float PickupSeconds { get; set; } = 0.6f;

    /// <summary>A newcomer is being led through the hut.</summary>
    public bool IsTutorial => surroundings.IsTutorial;

    /// <summary>While a video runs no dish comes off the stove.</summary>
    public bool IsStartAd { get; set; }

    /// <summary>What somebody wears here.</summary>
    public long GetCostumeId(CharacterBase character) => Costumes.WornBy(surroundings.Player, character.PersonId, character.CostumeId, restaurant.CountryId, character.CharacterRole switch
    {
        CharacterRole.Cook => CostumeType.Cook,
        CharacterRole.Waiter => CostumeType.Staff,
        _ => CostumeType.Customer,
    });

    /// <summary>Whoever the player has tapped last.</summary>
    public CharacterBase? Tapped { get; set; }

    internal WorkController Works { get; }
    internal Random Random => surroundings.Random;
    internal DateTime Now => surroundings.Now();

    /// <summary>One frame: everybody goes on with what he does, and asks for something else when he is done.</summary>
    public void Step(float dt)
    {
        if (!hasEntrance) return;
        if (Now - steppedAt > LongestPause) Settle();
        steppedAt = Now;
        if ((guestsIn -= dt) <= 0) ManageGuests(isResumed: false);
        for (var i = 0; i < characterModelList.Count; i++)
        {
            var character = characterModelList[i];
            Works.WorkExecute(character, dt);
            if (!Works.IsBusy(character)) Ask(character, dt);
        }
        LookAfterDishes();
    }

    public void Dispose()
    {
        isCleared = true;
        Works.AllClear();
        changes.Dispose();
        Missions.Dispose();
        foreach (var events in (ReadOnlySpan<IDisposable>)[onSound, onStartCook, onFinishCook, onFinishServe, onFinishEat, onSit, onEnter, onFinishExit]) events.Dispose();
    }

    /// <summary>A place to stand about: of some drawn by lot the one where somebody is least in the way.</summary>
    internal Cell RandomEmptyPos() => Floor.Reached.Count == 0
        ? Entrance
        : Enumerable.Range(0, PlacesToChooseFrom).Select(_ => Floor.RandomEmptyPos(Random)).MinBy(Disturb);

    /// <summary>How many faces somebody there hides, his own included; a taken chair counts more than an empty one. The kitchen is the last place to go to.</summary>
    int Disturb(Cell cell) =>
        faces.Sum(face => Hides(cell, face)) + HiddenBy(cell)
        + (workplaces.Any(place => Math.Abs(place.X - cell.X) <= 2 && Math.Abs(place.Y - cell.Y) <= 2) ? PlacesToChooseFrom : 0);

    /// <summary>How far somebody there would hide people. Who works here comes back to his post, wherever he is just now.</summary>
    int HiddenBy(Cell cell) => characterModelList.Sum(person =>
        Hides(cell, person.Seat?.AnimationPoint ?? (person as CharacterStaff)?.GetRestaurantPosition() ?? person.Goal));

    /// <summary>One of two people covers the other's face, unless they stand some cells aside or far behind each other; close together, all of him.</summary>
    static int Hides(Cell a, Cell b)
    {
        int aside = Math.Abs(a.X - a.Y - b.X + b.Y), behind = Math.Abs(a.X + a.Y - b.X - b.Y);
        return aside >= 4 || behind >= 7 ? 0 : aside < 2 && behind < 5 ? 4 : 1;
    }

    internal Task<IReadOnlyList<Cell>?> FindRoute(Cell from, Cell to) => surroundings.FindRoute(Floor, from, to);

    void Ask(CharacterBase character, float dt)
    {
        var left = askedIn.GetValueOrDefault(character) - dt;
        if (left <= 0)
        {
            left = AskSeconds;
            if (FindCommand(character) is { } command)
            {
                Works.AddCommand(command);
                left = 0;
            }
        }
        askedIn[character] = left;
    }

    CharacterCommandBase? FindCommand(CharacterBase character) => character switch
    {
        CharacterStaff { CharacterRole: CharacterRole.Cook } cook when IsCookingAny(cook) => new CookCommand(this, cook, isResumed: false),
        CharacterStaff { CharacterRole: CharacterRole.Waiter } waiter when FindServe(waiter) is { } dish => new WaiterCommand(this, waiter, dish),
        CharacterStaff staff when staff.CurrentMassPosition != staff.GetRestaurantPosition() with { Z = 0 } => new MoveCommand(this, staff),
        CharacterCustomer guest => FindCommand(guest),
        _ => null,
    };

    CharacterCommandBase? FindCommand(CharacterCustomer guest)
    {
        if (guest is { Mission: null, IsVisitor: false }) return new ExitCommand(this, guest);
        if (guest.CustomerType == CustomerType.Hangaround)
        {
            if (guest.Mission is { } eaten) characterStates.SetState(eaten.MissionId, CharacterStateController.CharacterState.HangAround, actionPositionId: 0);
            return new WaitAndWalkCommand(this, guest);
        }
        if (!guest.IsSitting) return guest.Seat is null ? null : new MoveAndSitCommand(this, guest);
        return FindMeal(guest) is { } dish ? new EatCommand(this, guest, dish) : null;
    }

    /// <summary>Puts everybody where he would be by now.</summary>
    void Populate()
    {
        var masters = surroundings.Masters;
        var positions = masters.RestaurantPositionMasterTable.GetActiveRestaurantPositionMasters(restaurant.CountryId, restaurant.Level);
        if (masters.RestaurantPositionMasterTable.GetPositionMaster(positions, RestaurantPositionType.Entrance) is not { } entrance)
        {
            Log.Warning($"Restaurant {restaurant.RestaurantId} has no entrance and stays empty.");
            return;
        }
        (Entrance, hasEntrance) = (entrance.GetPosition(), true);
        Floor.FindReached(Entrance);
        AddStaff(CharacterRole.Cook, positions, RestaurantPositionType.CookMain, RestaurantPositionType.CookSub, restaurant.CookCharacterId, SubStaffCharacterType.Cook);
        AddStaff(CharacterRole.Waiter, positions, RestaurantPositionType.WaiterMain, RestaurantPositionType.WaiterSub, restaurant.WaiterCharacterId, SubStaffCharacterType.Waiter);
        foreach (var visitor in masters.HangaroundCharacterMasterTable.All.Where(row => row.CountryId == restaurant.CountryId && row.Level == restaurant.Level))
        {
            if (Find(visitor.CharacterId) is not null || FindMaster(visitor.CharacterId) is not { } master) continue;
            var guest = new CharacterCustomer(master) { IsVisitor = true };
            guest.StandOn(RandomEmptyPos());
            Add(guest);
        }
        ManageGuests(isResumed: true);
        Resume();
        steppedAt = Now;
    }

    /// <summary>The window was hidden, or another screen lay over the floor: everybody here is where he would be by now.</summary>
    void Settle()
    {
        Works.AllClear();
        foreach (var furniture in Furniture.Furnitures) furniture.IsCooking = false;
        foreach (var character in characterModelList.ToArray())
        {
            if (character is CharacterStaff staff) Stand(staff, staff.GetRestaurantPosition());
            else Settle((CharacterCustomer)character);
        }
        Resume();
    }

    void Settle(CharacterCustomer guest)
    {
        if (guest is { CustomerType: CustomerType.Normal, Seat: not null })
        {
            Place(guest);
            if (characterStates.GetState(guest.Mission!.MissionId) == CharacterStateController.CharacterState.None) Sit(guest);
            return;
        }
        guest.Seat?.Release(guest);
        (guest.Seat, guest.IsSitting) = (null, false);
        if (guest is { Mission: null, IsVisitor: false }) Exit(guest);
        else Stand(guest, RandomEmptyPos());
    }

    static void Stand(CharacterBase character, Cell cell)
    {
        character.StandOn(cell);
        character.Direction = Direction.SW;
        character.Play(RestaurantModelType.Idle);
    }

    /// <summary>Dishes stand where they would be by now, and cooks at their stoves.</summary>
    void Resume()
    {
        foreach (var dish in Missions.GetAllCookOrder())
            if (dish.Place is null) Resume(dish);
        foreach (var cook in characterModelList.OfType<CharacterStaff>().Where(staff => staff.CharacterRole == CharacterRole.Cook && IsCookingAny(staff)))
            Works.AddCommand(new CookCommand(this, cook, isResumed: true));
    }

    /// <summary>The main one, then as many assistants as there are posts.</summary>
    void AddStaff(CharacterRole role, RestaurantPositionMaster[] positions, RestaurantPositionType main, RestaurantPositionType sub, int mainId, SubStaffCharacterType type)
    {
        var table = surroundings.Masters.RestaurantPositionMasterTable;
        if (table.GetPositionMaster(positions, main) is { } post) Employ(mainId, post, isMain: true);
        var assistants = (surroundings.Player.SuRestaurantCharacter ?? [])
            .Where(staff => staff.CountryId == restaurant.CountryId && staff.Type == (int)type && string.IsNullOrEmpty(staff.DeletedAt));
        foreach (var (staff, place) in assistants.Zip(table.GetPositionMasters(positions, sub))) Employ(staff.CharacterId, place, isMain: false);

        void Employ(int characterId, RestaurantPositionMaster place, bool isMain)
        {
            if (Find(characterId) is not null || FindMaster(characterId) is not { } master) return;
            var staff = new CharacterStaff(master, role, place, isMain,
                FurnitureOf(place, RestaurantPositionsFurnitureType.Counter), FurnitureOf(place, RestaurantPositionsFurnitureType.Kitchenware));
            staff.StandOn(place.GetPosition());
            Add(staff);
        }
    }

    RestaurantFurniture[] FurnitureOf(RestaurantPositionMaster place, RestaurantPositionsFurnitureType type) =>
    [
        .. surroundings.Masters.RestaurantPositionsFurnitureMasterTable.All
            .Where(row => row.PositionId == place.PositionId && row.Type == (int)type)
            .Select(row => Furniture.Find(row.LayoutId)).OfType<RestaurantFurniture>(),
    ];

    /// <summary>
    /// Every open order has its guest here, and no guest stays whose order has ended. Who has sat here before gets his seat first;
    /// whoever finds none, or is here for something else, comes later.
    /// </summary>
    void ManageGuests(bool isResumed)
    {
        var isWhole = true;
        foreach (var guest in characterModelList.OfType<CharacterCustomer>().Where(guest => guest.Mission is { } mission && !Missions.RestaurantMissionDatas.Contains(mission)).ToArray())
            Leave(guest);
        foreach (var mission in Missions.RestaurantMissionDatas.OrderBy(mission => characterStates.GetSeat(mission.MissionId) == 0).ToArray())
        {
            foreach (var dish in mission.CookOrders) Assign(dish);
            if (!characterModelList.OfType<CharacterCustomer>().Any(guest => guest.Mission == mission)) isWhole &= TryBring(mission, isResumed);
        }
        guestsIn = isWhole ? float.PositiveInfinity : AskSeconds;
    }

    bool TryBring(RestaurantMissionData mission, bool isResumed)
    {
        var present = Find(mission.CharacterId);
        if (present is not (null or CharacterCustomer { Mission: null, IsSitting: false })) return false;
        if (FindMaster(mission.CharacterId) is not { } master) return true;

        var hasEaten = mission.IsKeyMission && mission.IsCookingEnd();
        var wasHere = isResumed && (mission.IsBegun() || characterStates.GetState(mission.MissionId) != CharacterStateController.CharacterState.None);
        if (present is null && !hasEaten && !wasHere && IsDoorTaken()) return false;
        var seat = hasEaten ? null : FindSeat(mission);
        if (seat is null && !hasEaten) return false;

        var guest = present as CharacterCustomer ?? new CharacterCustomer(master);
        if (present is null)
        {
            guest.StandOn(hasEaten ? RandomEmptyPos() : Entrance);
            Add(guest);
        }
        guest.Mission = mission;
        Works.Clear(guest);
        if (seat is null) return true;
        seat.Reserve(guest, Random);
        guest.Seat = seat;
        if (wasHere) Place(guest);
        return true;
    }

    /// <summary>Guests come in one after the other.</summary>
    bool IsDoorTaken() => characterModelList.Exists(person => person is CharacterCustomer { IsVisitor: false, IsSitting: false }
        && Math.Abs(person.CurrentMassPosition.X - Entrance.X) + Math.Abs(person.CurrentMassPosition.Y - Entrance.Y) < 5);

    /// <summary>Sits there as if he had never been away.</summary>
    static void Place(CharacterCustomer guest)
    {
        var seat = guest.Seat!;
        guest.StandOn(seat.ActionPosition);
        (guest.Position, guest.Direction, guest.IsSitting) = (FloorGeometry.ToWorldWithHeight(seat.AnimationPoint), seat.Furniture.Direction, true);
        guest.Play(RestaurantModelType.SitFront, RestaurantModelType.SitBack);
    }

    /// <summary>The one on which he sat before; or one drawn by lot, best where nobody's face is hidden.</summary>
    FurnitureActionReservation? FindSeat(RestaurantMissionData mission)
    {
        var stored = characterStates.GetSeat(mission.MissionId);
        return Furniture.Seats.FirstOrDefault(seat => seat.IsFree && stored != 0 && seat.Holds(stored))
            ?? Furniture.Seats.Where(seat => seat.IsFree).OrderBy(_ => Random.Next())
                .MinBy(seat => HiddenBy(seat.AnimationPoint));
    }

    /// <summary>A visitor stays when his order is done, all others go home.</summary>
    void Leave(CharacterCustomer guest)
    {
        characterStates.ClearState(guest.Mission!.MissionId);
        foreach (var dish in guest.Mission.CookOrders) dish.Put(null);
        guest.Mission = null;
        Works.Clear(guest);
        if (!guest.IsSitting)
        {
            guest.Seat?.Release(guest);
            guest.Seat = null;
        }
        askedIn.Remove(guest);
    }

    void Add(CharacterBase character)
    {
        characterModelList.Add(character);
        onEnter.OnNext(character);
    }

    CharacterBase? Find(int characterId) => characterModelList.Find(character => character.CharacterId == characterId);

    CharacterMaster? FindMaster(int characterId)
    {
        if (surroundings.Masters.CharacterMasterTable.TryFindByCharacterId(characterId, out var master)) return master;
        Log.Warning($"There is no character {characterId}: somebody is missing in restaurant {restaurant.RestaurantId}.");
        return null;
    }
}
