namespace Game;

/// <summary>Whom the player is dressing, where and for which role, and what there is to put on.</summary>
public sealed class CostumeChangeModel
{
    static readonly CostumeType[] AllRoles = [CostumeType.Cook, CostumeType.Staff, CostumeType.Customer];

    UserCostume[] owned = [];
    CostumeType defaultRole;

    /// <summary>The chosen person.</summary>
    public CharacterMaster Character { get; private set; } = null!;

    public int CountryId { get; private set; }

    public CostumeType Role { get; set; }

    public JobType Job { get; private set; }

    /// <summary>Everybody who owns a costume, in the order of their first one.</summary>
    public IReadOnlyList<PersonMaster> Persons { get; private set; } = [];

    /// <summary>The countries in which the player has a restaurant.</summary>
    public IReadOnlyList<int> Countries { get; private set; } = [];

    /// <summary>The roles that the person can be dressed for; none for somebody who always wears the same.</summary>
    public IReadOnlyList<CostumeType> Roles => !Character.IsCustomizable.ToBool() ? [] : Job switch
    {
        JobType.MainCook => [CostumeType.Cook],
        JobType.Customer => [CostumeType.Customer],
        _ => AllRoles,
    };

    public string PersonName => DatabaseManager.Instance.PersonMasterTable.TryFindByPersonId(Character.PersonId, out var person) ? person.Name ?? "" : "";

    public void SetCostumes(UserCostume[] costumes)
    {
        var masters = DatabaseManager.Instance;
        owned = [.. costumes.Where(IsKnown)];
        Persons = [.. owned.Select(costume => costume.PersonId).Distinct()
            .Select(id => masters.PersonMasterTable.TryFindByPersonId(id, out var person) ? person : null).OfType<PersonMaster>()];
        Countries = [.. (UserDataCache.Instance.UserData.SuRestaurant ?? [])
            .Select(restaurant => restaurant.CountryId).Distinct().Where(id => id != RulesDefine.TutorialCountry)
            .TakeWhile(id => masters.CountryMasterTable.TryFindByCountryId(id, out _))];
    }

    /// <summary>Begins with the country that the player comes from, and the person's main role there.</summary>
    public void SelectPerson(int personId)
    {
        Character = DatabaseManager.Instance.CharacterMasterTable.All.Where(row => row.PersonId == personId).MaxBy(row => row.IsCustomizable)!;
        CountryId = RestaurantLocalSaveData.GetCurrentCountryId();
        Job = GetJobType();
        Role = defaultRole = Job == JobType.Customer ? CostumeType.Customer : CostumeType.Cook;
    }

    /// <summary>Goes back to the role that the person began with, if there is one like it here.</summary>
    public void SelectCountry(int countryId)
    {
        CountryId = countryId;
        Job = GetJobType();
        Role = Roles.Count == 0 || Roles.Contains(defaultRole) ? defaultRole : Roles[0];
    }

    /// <summary>What the person wears here in that role.</summary>
    public long GetWorn(CostumeType role) => Costumes.WornBy(UserDataCache.Instance.UserData, Character.PersonId, Character.CostumeId, CountryId, role);

    /// <summary>What may be worn here in the chosen role. The person's own clothes are not among it: they come back when a costume is taken off.</summary>
    public IReadOnlyList<CostumeMaster> GetCostumes()
    {
        if (Roles.Count == 0) return [];
        var masters = DatabaseManager.Instance;
        return [.. owned
            .Where(costume => costume.PersonId == Character.PersonId && costume.CostumeId != Character.CostumeId
                && Costumes.CanWear(masters.Current, owned, Character.PersonId, CountryId, Role, costume.CostumeId))
            .Select(costume => masters.CostumeMasterTable.FindByCostumeId(costume.CostumeId))];
    }

    /// <summary>Puts a costume on in the chosen role, or takes it off when it is worn already. The other roles stay as they are.</summary>
    public CostumeChangeRequest Change(long costumeId)
    {
        var own = Role == CostumeType.Customer ? Costumes.Plain : Character.CostumeId;
        var worn = costumeId == GetWorn(Role) ? own : costumeId;
        return new()
        {
            PersonId = Character.PersonId,
            CountryId = CountryId,
            CookCostumeId = Role == CostumeType.Cook ? worn : GetWorn(CostumeType.Cook),
            StaffCostumeId = Role == CostumeType.Staff ? worn : GetWorn(CostumeType.Staff),
            CustomerCostumeId = Role == CostumeType.Customer ? worn : GetWorn(CostumeType.Customer),
        };
    }

    static bool IsKnown(UserCostume costume)
    {
        var isKnown = DatabaseManager.Instance.CostumeMasterTable.TryFindByCostumeId(costume.CostumeId, out _);
        if (!isKnown) Log.Warning($"There is no costume {costume.CostumeId}.");
        return isKnown;
    }

    /// <summary>The first level of the country's restaurant that employs the person decides.</summary>
    JobType GetJobType()
    {
        var masters = DatabaseManager.Instance;
        foreach (var level in masters.RestaurantMasterTable.FindByCountryId(CountryId))
        {
            if (IsPerson(level.CookCharacterId)) return JobType.MainCook;
            if (IsPerson(level.WaiterCharacterId)) return JobType.SubCook;
        }
        return Character.Type is 2 or 4 ? JobType.Customer : JobType.SubCook;

        bool IsPerson(int characterId) =>
            masters.CharacterMasterTable.TryFindByCharacterId(characterId, out var staff) && staff.PersonId == Character.PersonId;
    }
}
