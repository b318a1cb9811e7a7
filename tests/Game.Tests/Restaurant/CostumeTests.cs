using Engine;

/// <summary>Person 1 cooks in country 2 and waits at table in country 3, person 2 is a guest; costume 11 is for every country, 12 for country 3.</summary>
public sealed class CostumeTests : HomeTest
{
    const long Plain = Costumes.Plain;

    readonly CostumeChangeModel model = new();

    public CostumeTests()
    {
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll<PersonMaster>([new() { PersonId = 1, Name = "トヴリク" }, new() { PersonId = 2, Name = "コルモ" }, new() { PersonId = 3, Name = "よそのひと" }])
            .ReplaceAll<CharacterMaster>([
                new() { CharacterId = 1, PersonId = 1, Type = 1, IsCustomizable = 1, CostumeId = 10 },
                new() { CharacterId = 2, PersonId = 2, Type = 2, IsCustomizable = 1, CostumeId = 20 },
                new() { CharacterId = 3, PersonId = 3, Type = 2, CostumeId = 30 }])
            .ReplaceAll<RestaurantMaster>([
                new() { RestaurantId = 1, CountryId = 2, Level = 1, CookCharacterId = 1 }, new() { RestaurantId = 2, CountryId = 3, Level = 1, WaiterCharacterId = 1 },
                new() { RestaurantId = 3, CountryId = 4, Level = 1, CookCharacterId = 2 }])
            .ReplaceAll(((long[])[10, 11, 12, 20, 21, 31]).Select(id => new CostumeMaster { CostumeId = id, PersonId = (int)(id / 10), Name = $"衣装{id}" }))
            .ReplaceAll<CostumePermissionMaster>([
                new() { Id = 1, CostumeId = 11, CountryId = 1, CanEquipCook = 1, CanEquipStaff = 1 }, new() { Id = 2, CostumeId = 12, CountryId = 3, CanEquipStaff = 1 },
                new() { Id = 3, CostumeId = 21, CountryId = 1, CanEquipCustomer = 1 }, new() { Id = 4, CostumeId = 31, CountryId = 1, CanEquipCustomer = 1 }])
            .Build());
        Player.SuRestaurant = [.. ((int[])[2, 99, 2, 3, 4]).Select(country => new UserRestaurant { CountryId = country, CountryLevel = 1 })];
    }

    static UserCostume[] Owned => [.. ((long[])[10, 11, 12, 21, 31, 19]).Select(id => new UserCostume { CostumeId = id, PersonId = (int)(id / 10) })];

    [Theory]
    [InlineData(1, 2, "Cook", "11")]
    [InlineData(1, 3, "Cook Staff Customer", "11")]
    [InlineData(1, 4, "Cook Staff Customer", "11")]
    [InlineData(2, 2, "Customer", "21")]
    [InlineData(2, 4, "Cook", "")]
    [InlineData(3, 2, "", "")]
    public void Roles_and_costumes_follow_the_job_in_each_country(int person, int country, string roles, string costumes)
    {
        model.SetCostumes(Owned);
        model.SelectPerson(person);
        model.SelectCountry(country);
        Assert.Equal([2, 3, 4], model.Countries);
        Assert.Equal((roles, costumes), (string.Join(' ', model.Roles), string.Join(' ', model.GetCostumes().Select(costume => costume.CostumeId))));
        Assert.True(model.Roles.Count == 0 || model.Roles.Contains(model.Role));
    }

    [Fact]
    public void A_changed_role_leaves_the_others_alone_and_a_second_tap_takes_the_costume_off()
    {
        Player.SuCostumeEquip = [new() { PersonId = 1, CountryId = 3, CookCostumeId = 11, StaffCostumeId = 10, CustomerCostumeId = 10 }];
        model.SetCostumes(Owned);
        model.SelectPerson(1);
        model.SelectCountry(3);
        model.Role = CostumeType.Staff;
        Assert.Equal([11, 12], model.GetCostumes().Select(costume => costume.CostumeId));
        Assert.Equal((11, 12, Plain), Worn(model.Change(12)));
        model.Role = CostumeType.Cook;
        Assert.Equal((10, 10, Plain), Worn(model.Change(11)));

        static (long, long, long) Worn(CostumeChangeRequest request) => (request.CookCostumeId, request.StaffCostumeId, request.CustomerCostumeId);
    }

    [Fact]
    public void A_costume_is_put_on_from_the_list_and_the_back_key_leads_out_step_by_step()
    {
        Server["character/costume/list"] = () => ScriptedServer.Good(new CostumeListResponse { Action = new() { SuCostume = Owned } });
        Server["character/costume/change"] = () => ScriptedServer.Good(new CostumeChangeResponse
        {
            UserData = new() { SuCostumeEquip = [new() { PersonId = 1, CountryId = 2, CookCostumeId = 11, StaffCostumeId = 10, CustomerCostumeId = 10 }] },
        });
        Open("CostumeChange");
        Press("トヴリク");
        Press("衣装11");
        model.SelectPerson(1);
        Assert.Equal(11, model.GetWorn(CostumeType.Cook));
        Driver.Key("Escape");
        Driver.Run(seconds: 1);
        Assert.True(Driver.Shows("characterSelectPanel"));
        Driver.Key("Escape");
        Driver.Until(() => SceneCustomBase.Present == "Home");
    }
}
