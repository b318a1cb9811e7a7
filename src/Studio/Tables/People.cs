using Studio.Build;

namespace Studio.Tables;

/// <summary>People, the characters that show them, their costumes, and the countries.</summary>
static class People
{
    const int ExtraType = 4;

    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        foreach (var line in workspace.Table("things/persons.csv").Rows) AddPerson(rows, line);
        foreach (var line in workspace.Table("things/extras.csv").Rows)
            rows.Add(line.Origin, new CharacterMaster
            {
                CharacterId = line.Int("character"),
                Name = line["name"],
                Type = ExtraType,
                CostumeId = Costumes.Plain,
            });
        foreach (var line in workspace.Table("things/costumes.csv").Rows) AddCostume(rows, line);
        foreach (var line in workspace.Table("things/countries.csv").Rows)
            rows.Add(line.Origin, new CountryMaster
            {
                CountryId = line.Int("id"),
                CountryType = line.Int("type"),
                Name = line["name"],
                MainColor = line["color"],
                MapId = line.Int("map"),
                MapPositionX = line.Int("x"),
                MapPositionY = line.Int("y"),
                StartAt = Always.From,
            });
    }

    static void AddPerson(MasterRows rows, TableRow line)
    {
        rows.Add(line.Origin, new PersonMaster
        {
            PersonId = line.Int("id"),
            Name = line["name"],
            Download = line["download"],
            Story = line["story"],
        });
        rows.Add(line.Origin, new CharacterMaster
        {
            CharacterId = line.Int("character"),
            Name = line["name"],
            PersonId = line.Int("id"),
            Type = line.Int("type"),
            RestaurantLotType = line.Int("lot"),
            IsCustomizable = 1,
            SkillId = line.Int("skill"),
            CostumeId = line.Long("costume"),
        });
    }

    static void AddCostume(MasterRows rows, TableRow line)
    {
        var id = line.Long("id");
        rows.Add(line.Origin, new CostumeMaster { CostumeId = id, Name = line["name"], PersonId = line.Int("person") });
        rows.Add(line.Origin, new CostumePermissionMaster
        {
            Id = rows.Get<CostumePermissionMaster>().Count + 1,
            CostumeId = id,
            CountryId = line.Int("country"),
            CanEquipCook = line.Int("cook"),
            CanEquipStaff = line.Int("staff"),
            CanEquipCustomer = line.Int("customer"),
        });
    }
}
