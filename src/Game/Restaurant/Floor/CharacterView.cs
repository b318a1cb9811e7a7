namespace Game;

/// <summary>Somebody on the floor, drawn as his numbers say, with the dish that he carries between his arms.</summary>
public sealed class CharacterView : RestaurantContentBase
{
    const string FRONT_SPRITE_ATTACH_BONE_NAME = "Cuisine_front";
    const string BACK_SPRITE_ATTACH_BONE_NAME = "Cuisine_back";
    const string EFFECT_BONE_NAME = "all_ef";
    const string SEPARATOR_START_WITH_SLOT_NAME = "SE";

    /// <summary>At this pace, in world units a second, the feet of a clip keep to the floor.</summary>
    const float WalkPace = 1.6f, ServingPace = 1.16f;

    const float FadeSeconds = 0.25f;

    /// <summary>Nobody walks as fast, but whoever hops onto a chair would: he is seen to do it.</summary>
    const float HopSpeed = 3;

    /// <summary>A finger that has gone further has moved the room.</summary>
    const float Slack = 10;

    static readonly RestaurantContentSize Size = new(2, 4, 2);

    /// <summary>The drawing orders of the parts; those between are for the dish, seen from behind and from the front.</summary>
    static readonly int[] PartOrders = [0, 1, 3, 5];
    const int BackDish = 2, FrontDish = 4;

    [Wired] Figure skeleton = null!;
    [Wired] WorldImage foodIcon = null!;
    [Wired] WorldImage roleIcon = null!;
    [Wired] RestaurantOnomatopoeiaPerformer onomatopoeiaPerformer = null!;

    RestaurantModel model = null!;
    CharacterBase character = null!;
    FieldContents field = null!;
    RestaurantContentBase? chair;
    long costumeId;
    int played;
    bool isPaused, isBack;

    public override int drawOrderRange => skeleton.Slices.Count + 2;

    public async Task Initialize(RestaurantModel model, CharacterBase character, FieldContents field)
    {
        (this.model, this.character, this.field) = (model, character, field);
        var cell = character.CurrentMassPosition;
        InitializeContentBase(new(0, Size, new(cell.X, cell.X, cell.Y, cell.Y)));
        Node.Position = character.Position;
        roleIcon.Node.Visible = character.CharacterRole == CharacterRole.Waiter;
        skeleton.Pointer.Clicked.Subscribe(Answer).AddTo(this);
        await Task.WhenAll(ChangeCostume(), onomatopoeiaPerformer.Initialize());
    }

    /// <summary>Puts on what he should wear by now, in the middle of whatever he does. Without a picture he works on unseen.</summary>
    public async Task ChangeCostume()
    {
        var wanted = model.GetCostumeId(character);
        if (wanted == costumeId) return;
        costumeId = wanted;
        Node.Name = $"{character.CharacterId}";
        var data = await new SkeletonDataType1(character.CharacterId, wanted).CreateSkeletonDataAsset().OrNothing();
        if (data is null || wanted != costumeId || !field.Has(this)) return;
        skeleton.Data = data;
        skeleton.Split(SEPARATOR_START_WITH_SLOT_NAME);
        played = 0;
        model.PickupSeconds = data.LengthOf(RestaurantModelType.CarryFront.GetAnimationName());
        field.Register(this);
    }

    public override void SetDrawOrder(int baseOrder)
    {
        for (var i = 0; i < skeleton.Slices.Count; i++) skeleton.Slices[i].Order = baseOrder + (i < PartOrders.Length ? PartOrders[i] : i + 2);
        foodIcon.Node.Order = baseOrder + (isBack ? BackDish : FrontDish);
    }

    public override void Pause(bool isPause) => isPaused = isPause;

    /// <summary>Comes in through the door.</summary>
    public void Enter()
    {
        Node.Alpha = 0;
        Node.FadeTo(1, FadeSeconds);
    }

    public void Leave()
    {
        Enabled = false;
        Sequence.On(Node).Then(Node.FadeTo(0, FadeSeconds)).Do(Node.Destroy);
    }

    protected override void OnUpdate(float dt)
    {
        Node.Position = Follow(Node.Position, character.Position, dt);
        skeleton.Flip = character.Direction is Direction.NE or Direction.SE;
        if (played != character.AnimationCount)
        {
            played = character.AnimationCount;
            skeleton.Play(character.Animation.GetAnimationName(), character.IsLoop);
        }
        skeleton.Speed = isPaused ? 0 : character.Animation switch
        {
            RestaurantModelType.WalkFront or RestaurantModelType.WalkBack => character.Pace / WalkPace,
            RestaurantModelType.ServingFront or RestaurantModelType.ServingBack => character.Pace / ServingPace,
            _ => 1,
        };
        foodIcon.Sprite = character.CarriedCookingId == 0 ? null : field.Dishes[character.CarriedCookingId];
        Sort();
    }

    protected override void OnLateUpdate(float dt)
    {
        if (foodIcon.Sprite is not null)
            foodIcon.Node.WorldPosition = skeleton.Bone(isBack ? BACK_SPRITE_ATTACH_BONE_NAME : FRONT_SPRITE_ATTACH_BONE_NAME)?.WorldPosition ?? default;
    }

    Vector2 EffectPlace => (skeleton.Bone(EFFECT_BONE_NAME)?.WorldPosition ?? Node.WorldPosition) - Node.WorldPosition;

    static Vector2 Follow(Vector2 from, Vector2 to, float dt)
    {
        var way = to - from;
        var (length, step) = (way.Length(), HopSpeed * dt);
        return length <= step || length > 1 ? to : from + way / length * step;
    }

    /// <summary>
    /// Another cell, another place in the drawing order; on a chair it is that between its back and its front. Whoever turns has his
    /// dish on the other side of his body.
    /// </summary>
    void Sort()
    {
        var (cell, seat) = (character.CurrentMassPosition, character.IsSitting ? field.Find(character.Seat!.Furniture) : null);
        if (Volume.Rect.Contains(cell) && seat == chair && isBack == character.IsBack) return;
        SetActiveGrid(cell);
        isBack = character.IsBack;
        if (seat != chair)
        {
            chair?.Exclude(this);
            seat?.Include(this);
            chair = seat;
        }
        field.Register(this);
    }

    /// <summary>He likes what stands before him.</summary>
    public void Enjoy() => onomatopoeiaPerformer.Run(EffectPlace, isHeart: true);

    void Answer(PointerEvent tap)
    {
        if (Vector2.Distance(tap.Start, tap.Position) > Slack) return;
        model.Tapped = character;
        if (!character.IsCooking) onomatopoeiaPerformer.Run(EffectPlace);
    }
}
