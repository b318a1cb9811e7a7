namespace Game;

/// <summary>All that stands and moves on the floor: furniture with its dishes and steam, and the people among it.</summary>
public sealed class FieldContents : Component
{
    readonly Dictionary<RestaurantFurniture, RestaurantContentBase> furnitureViews = [];
    readonly Dictionary<CharacterBase, CharacterView> characterViews = [];

    [Wired] RestaurantContentDrawOrder drawOrder = null!;
    [Wired] Node furnitureParent = null!;
    [Wired] Node characterParent = null!;

    CompositeDisposable subscriptions = new();

    public DishPictures Dishes { get; } = new();

    /// <summary>Puts everything in its place and waits for the pictures, which are loaded side by side.</summary>
    /// <param name="model">None: the room is empty of people.</param>
    public async Task Load(FurnitureManager furnitureManager, RestaurantModel? model)
    {
        var loads = furnitureManager.Furnitures.Select(AddFurniture).ToList();
        if (model is not null)
        {
            loads.AddRange(model.Missions.GetAllCookOrder().Select(dish => Dishes.Load(dish.CookingId)));
            loads.AddRange(furnitureManager.Furnitures.SelectMany(furniture => furniture.ActionReservations).Select(AddSpot));
            loads.AddRange(model.CharacterModelList.Select(character => AddCharacterView(model, character)));
            subscriptions.Add(model.Missions.OnUpdateCookOrder.Subscribe(dish => Dishes.Load(dish.CookingId).Forget()));
            subscriptions.Add(model.OnEnter.Subscribe(character => Enter(model, character).Forget()));
            subscriptions.Add(model.OnFinishExit.Subscribe(Leave));
            subscriptions.Add(model.OnFinishServe.Subscribe(dish => ViewOf(dish.Mission)?.Enjoy()));
        }
        await Task.WhenAll(loads);
        drawOrder.SetInitialize();
    }

    public void Clear()
    {
        subscriptions.Dispose();
        subscriptions = new();
        drawOrder.Clear();
        furnitureParent.DestroyChildren();
        characterParent.DestroyChildren();
        furnitureViews.Clear();
        characterViews.Clear();
    }

    public void SetActive(bool isActive) => (furnitureParent.Visible, characterParent.Visible) = (isActive, isActive);

    /// <summary>Stops all that moves by itself.</summary>
    public void Pause(bool isPause)
    {
        foreach (var content in drawOrder.Contents) content.Pause(isPause);
    }

    /// <summary>Everybody puts on what he should wear by now.</summary>
    public Task Reload() => Task.WhenAll(characterViews.Values.Select(view => view.ChangeCostume()));

    internal void Register(RestaurantContentBase content) => drawOrder.Register(content);

    /// <summary>Whether somebody has neither left nor been cleared away.</summary>
    internal bool Has(CharacterView view) => characterViews.ContainsValue(view);

    internal RestaurantContentBase? Find(RestaurantFurniture furniture) => furnitureViews.GetValueOrDefault(furniture);

    protected override void OnDestroy() => subscriptions.Dispose();

    async Task AddFurniture(RestaurantFurniture model)
    {
        var view = Copy<RestaurantFurnitureViewBase>(model.Type == FurnitureType.Chair ? "Furnitures/ChairView" : "Furnitures/FurnitureView", furnitureParent);
        furnitureViews.Add(model, view);
        try
        {
            var load = view.Initialize(model);
            drawOrder.Register(view);
            await load;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Warning($"{model} has no picture: {failure.Message}");
        }
    }

    /// <summary>Shows the dishes that stand at a spot, or the steam over it.</summary>
    Task AddSpot(FurnitureActionReservation spot)
    {
        if (spot.ActionType is ActionType.Storage or ActionType.Serve)
        {
            var dish = Copy<RestaurantCookView>("Cook/CookView", furnitureParent);
            dish.Initialize(spot, Dishes);
            drawOrder.Register(dish);
        }
        if (spot.ActionType != ActionType.Cooking) return Task.CompletedTask;
        var effect = Copy<RestaurantCookingEffect>("Cook/CookingEffect", furnitureParent);
        var load = effect.Initialize(spot);
        drawOrder.Register(effect);
        return load;
    }

    Task AddCharacterView(RestaurantModel model, CharacterBase character)
    {
        var view = Copy<CharacterView>("RestaurantCharacter", characterParent);
        characterViews.Add(character, view);
        var load = view.Initialize(model, character, this);
        drawOrder.Register(view);
        return load;
    }

    /// <summary>Somebody who comes later is seen once his picture is there.</summary>
    async Task Enter(RestaurantModel model, CharacterBase character)
    {
        var load = AddCharacterView(model, character);
        var view = characterViews[character];
        view.Node.Alpha = 0;
        await load;
        view.OrNull()?.Enter();
    }

    CharacterView? ViewOf(RestaurantMissionData mission) =>
        characterViews.FirstOrDefault(view => view.Key is CharacterCustomer guest && guest.Mission == mission).Value;

    void Leave(CharacterBase character)
    {
        if (!characterViews.Remove(character, out var view)) return;
        drawOrder.Remove(view);
        view.Leave();
    }

    static T Copy<T>(string template, Node parent) where T : Component => Resources.Template<T>($"Restaurant/Prefabs/{template}")!.Copy(parent);
}
