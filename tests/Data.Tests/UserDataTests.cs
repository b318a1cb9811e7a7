using R3;

namespace Data.Tests;

public sealed class UserDataTests
{
    static readonly DateTime Now = new(2026, 4, 1, 12, 0, 0);

    [Fact]
    public void An_item_goes_at_0_but_a_food_stays()
    {
        var held = new UserData { SuItem = [Item(1, 5), Item(2, 5)], SuFood = [new() { FoodId = 1, Quantity = 3 }] };
        held.UpdateIncremental(
            new() { SuItem = [null!, Item(2, 0), Item(3, 0), Item(1, 4), Item(1, 7)], SuFood = [new() { FoodId = 1 }] }, Now);
        Assert.Equal([Item(1, 7), Item(3, 0)], held.SuItem);
        Assert.Equal([new() { FoodId = 1 }], held.SuFood);

        held.UpdateIncremental(new() { SuItem = [Item(1, 2), Item(1, 0)], SuFood = [] }, Now);
        Assert.Equal([Item(3, 0)], held.SuItem);
        Assert.Single(held.SuFood!);
    }

    [Fact]
    public void Staff_is_replaced_country_by_country()
    {
        var held = new UserData { SuRestaurantCharacter = [Staff(2, 1), Staff(3, 2), Staff(2, 3), Staff(4, 4)] };
        held.UpdateIncremental(
            new() { SuRestaurantCharacter = [Staff(2, 5, "2026-01-01 00:00:00"), Staff(2, 6, ""), Staff(3, 2, "2026-01-01 00:00:00")] }, Now);
        Assert.Equal([Staff(4, 4), Staff(2, 6, "")], held.SuRestaurantCharacter);
    }

    [Fact]
    public void Dishes_marked_as_deleted_go_and_orders_are_keyed_by_id_alone()
    {
        var held = new UserData
        {
            SuRestaurantCooking =
            [
                new() { CountryId = 2, MissionId = 1, CookingNumber = 1 },
                new() { CountryId = 2, MissionId = 1, CookingNumber = 2 },
            ],
            SuMission = [new() { MissionId = 1, CountryId = 2 }],
        };
        held.UpdateIncremental(
            new()
            {
                SuRestaurantCooking = [new() { CountryId = 2, MissionId = 1, CookingNumber = 1, DeletedAt = "2026-04-01 00:00:00" }],
                SuMission = [new() { MissionId = 1, CountryId = 3, DeletedAt = "2026-04-01 00:00:00" }],
            },
            Now);
        Assert.Equal(2, Assert.Single(held.SuRestaurantCooking!).CookingNumber);
        Assert.Equal(3, Assert.Single(held.SuMission!).CountryId);
    }

    [Fact]
    public void Subscriptions_end_with_the_next_word_about_any_of_them()
    {
        var held = new UserData { SuSubscription = [Term(1, Now.AddSeconds(1)), Term(2, Now)] };
        held.UpdateIncremental(new() { SuItem = [] }, Now);
        Assert.Equal(2, held.SuSubscription.Length);
        held.UpdateIncremental(new() { SuSubscription = [new() { ShopSubscriptionId = 3, LimitAt = "" }] }, Now);
        Assert.Equal([Term(1, Now.AddSeconds(1))], held.SuSubscription);
    }

    [Fact]
    public void Each_stream_publishes_once_with_everything_in_place()
    {
        var held = new UserData();
        var param = held.SuUserParam = new UserParam { Star = 1 };
        List<string> heard = [];
        using var failing = held.OnUpdateRestaurant.Subscribe(_ => throw new InvalidOperationException(), _ => { }, _ => { });
        using var restaurants = held.OnUpdateRestaurant.Subscribe(_ => heard.Add($"restaurants {held.SuItem?.Length} {param.Star}"));
        using var all = held.OnUpdateUserData.Subscribe(state => heard.Add($"all {state.SuRestaurant?.Length}"));

        held.UpdateIncremental(null, Now);
        Assert.Empty(heard);
        held.UpdateIncremental(
            new UserData { SuRestaurant = [new() { CountryId = 2 }], SuItem = [Item(1, 1)], SuUserParam = new() { Star = 2 } },
            Now);
        Assert.Equal(["restaurants 1 2", "all 1"], heard);
        Assert.Same(param, held.SuUserParam);
        held.UpdateIncremental(new UserData(), Now);
        Assert.Equal(["restaurants 1 2", "all 1", "all 1"], heard);
    }

    [Fact]
    public void Merging_the_changes_leads_from_any_state_to_any_other()
    {
        var random = new Random(1);
        for (var round = 0; round < 1000; round++)
        {
            var (before, after) = (Draw(), Draw());
            var client = Wire.Copy(before);
            client.UpdateIncremental(Wire.Copy(after.ChangesSince(before, Now)), Now);
            Assert.Equal(Sorted(after), Sorted(client));
            Assert.Null(after.ChangesSince(after, Now));
        }

        UserData Draw() => new()
        {
            SuUserParam = new() { Star = random.Next(4) },
            SuItem = Held(Item),
            SuRestaurantCooking = Held((id, value) => new UserRestaurantCooking { CountryId = id, IsFirstCooking = value }),
            SuRestaurantCharacter = Held((id, value) => Staff(value, id)),
        };

        T[] Held<T>(Func<int, int, T> make) =>
            [.. Enumerable.Range(1, 6).Select(id => (Id: id, Value: random.Next(4))).Where(held => held.Value > 0).Select(held => make(held.Id, held.Value))];

        static string Sorted(UserData data) => string.Join(
            '\n',
            data.SuItem!.Select(item => item.ToString())
                .Concat(data.SuRestaurantCooking!.Select(dish => dish.ToString()))
                .Concat(data.SuRestaurantCharacter!.Select(person => person.ToString()))
                .Append(data.SuUserParam!.ToString())
                .Order());
    }

    [Fact]
    public void Videos_are_full_again_after_their_reset()
    {
        var held = new UserData { SuAdvertisement = [new() { Type = 1, PermitCount = 0, ResetAt = Dates.Write(Now) }] };
        Assert.Equal(0, held.GetAdsCount(AdsCountType.GetItemInRestaurant, Now.AddTicks(-1)));
        Assert.Equal(3, held.GetAdsCount(AdsCountType.GetItemInRestaurant, Now));
        Assert.Equal(3, held.GetAdsCount(AdsCountType.PuzzleContinue, Now.AddDays(-1)));
    }

    static UserItem Item(int id, int quantity) => new() { ItemId = id, Quantity = quantity };

    static UserRestaurantCharacter Staff(int country, int character, string? deletedAt = null) =>
        new() { CountryId = country, CharacterId = character, DeletedAt = deletedAt };

    static UserSubscription Term(int id, DateTime end) => new() { ShopSubscriptionId = id, LimitAt = Dates.Write(end) };
}
