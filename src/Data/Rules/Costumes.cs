namespace Data;

/// <summary>Who may wear what, and where.</summary>
public static class Costumes
{
    const int EveryCountry = 1;

    /// <summary>Whether a costume is the person's own from the start, or owned and permitted for the role in that country.</summary>
    public static bool CanWear(
        MemoryDatabase database, UserCostume[] owned, int personId, int countryId, CostumeType role, long costumeId) =>
        database.CharacterMasterTable.All.Any(row => row.PersonId == personId && row.CostumeId == costumeId)
        || (Array.Exists(owned, held => held.CostumeId == costumeId && held.PersonId == personId)
            && database.CostumePermissionMasterTable.All.Any(row =>
                row.CostumeId == costumeId && (row.CountryId == countryId || row.CountryId == EveryCountry)
                && role switch
                {
                    CostumeType.Cook => row.CanEquipCook,
                    CostumeType.Staff => row.CanEquipStaff,
                    _ => row.CanEquipCustomer,
                } > 0));
}
