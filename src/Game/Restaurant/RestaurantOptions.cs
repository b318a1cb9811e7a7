namespace Game;

/// <summary>Lets things happen at home that take long to come by themselves.</summary>
sealed class RestaurantOptions(RestaurantPresenter restaurant)
{
    const string Category = "レストラン";

    int paid;

    [DebugRow("おかいけい", Category = Category)]
    public int Price { get; set; } = 120;

    [DebugRow("おきゃくさんが はらう", Category = Category, Order = 1)]
    public void Pay()
    {
        paid += Price;
        restaurant.PayFund(new(new(-0.5f, 2), Price, paid, Math.Min(1, paid / 1000f)));
    }

    /// <summary>Needs its foods.</summary>
    [DebugRow("つぎの りょうりを つくる", Category = Category, Order = 4)]
    public Task Cook() => Find(StatusType.None) is { } dish ? restaurant.Model!.StartCook(dish) : Task.CompletedTask;

    [DebugRow("りょうりが できあがる", Category = Category, Order = 5)]
    public Task Finish() => Find(StatusType.CookingStart) is { } dish
        ? restaurant.Model!.ApiShortenCooking(dish, CookingShortenMethodType.ADS)
        : Task.CompletedTask;

    [DebugRow("スペシャルオーダーを はじめる", Category = Category, Order = 6)]
    public Task BeginSpecial() => restaurant.Model?.ApiMissionStart() ?? Task.CompletedTask;

    [DebugRow("つぎの つうしんが とぎれる", Category = Category, Order = 7)]
    public void Lose() => NextReply.Lose();

    [DebugRow("つぎの つうしんが ことわられる", Category = Category, Order = 8)]
    public void Refuse() => NextReply.Refuse();

    [DebugRow("おみせを つくりなおす", Category = Category, Order = 9)]
    public Task Rebuild() => restaurant.Initialize();

    [DebugRow("だれが なにを", Category = Category, Order = 10)]
    public bool HasWorks
    {
        get => Works.Visible;
        set => Works.Visible = value;
    }

    Node Works => restaurant.Find("works")!;

    [DebugRow("さわった ひと", Category = Category, Order = 11)]
    public string Name => Tapped?.Name ?? "";

    [DebugRow("ちょっと まつ", Category = Category, Order = 12)]
    public void Wait()
    {
        if (Tapped is { } person) restaurant.Model!.Works.AddCommand(new WaitCommand(restaurant.Model, person));
    }

    [DebugRow("いまの ことで おしまい", Category = Category, Order = 13)]
    public void End()
    {
        if (Tapped is { } person) restaurant.Model!.Works.WorkLast(person);
    }

    /// <summary>For the dish before him.</summary>
    [DebugRow("すぐ はらう", Category = Category, Order = 14)]
    public void PayAtOnce()
    {
        if (Tapped is not CharacterCustomer { IsSitting: true } guest) return;
        restaurant.Model!.Works.Clear(guest);
        if (restaurant.Model.FindMeal(guest) is { } dish) restaurant.Model.Works.AddCommand(new EatCommand(restaurant.Model, guest, dish, isInHurry: true));
    }

    /// <summary>The next one who is not here.</summary>
    [DebugRow("べつの だれかに なる", Category = Category, Order = 15)]
    public Task Change()
    {
        if (Tapped is not { } person) return Task.CompletedTask;
        var all = DatabaseManager.Instance.CharacterMasterTable.All;
        var here = restaurant.Model!.CharacterModelList.Select(other => other.CharacterId).ToHashSet();
        if (all.Where(row => row.CharacterId > person.CharacterId).Concat(all).FirstOrDefault(row => !here.Contains(row.CharacterId)) is not { } other) return Task.CompletedTask;
        restaurant.Model.Works.Clear(person);
        person.Reset(other);
        return restaurant.Reload();
    }

    /// <summary>Nobody who has left.</summary>
    CharacterBase? Tapped => restaurant.Model is { Tapped: { } person } model && model.CharacterModelList.Contains(person) ? person : null;

    [DebugRow("くに", Category = Category, Order = 2)]
    public int CountryId { get; set; } = 3;

    /// <summary>The map uncovers it at its next opening; the server knows nothing of it.</summary>
    [DebugRow("くもが はれる", Category = Category, Order = 3)]
    public void Uncover()
    {
        var player = UserDataCache.Instance.UserData;
        if (player.FindUserRestaurant(CountryId) is null) player.SuRestaurant = [.. player.SuRestaurant ?? [], new() { CountryId = CountryId, CountryLevel = 1 }];
        NewRestaurants.Add([CountryId]);
    }

    /// <summary>The dish that has stood there longest.</summary>
    CookOrder? Find(StatusType status) => restaurant.Model?.Missions.GetAllCookOrder().FirstOrDefault(dish => dish.Status == status && dish.Place is null);
}
