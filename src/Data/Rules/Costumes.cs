namespace Data;

/// <summary>Who may wear what, and where.</summary>
public static class Costumes
{
    /// <summary>The clothes of guests who have not been given others. They are no costume that one could own.</summary>
    public const long Plain = 1010001;

    const int EveryCountry = 1;

    /// <summary>
    /// What a person wears in a country. Staff without a choice comes in the uniform that is its own. A guest never does: where
    /// one stands for him, because somebody has dressed the cook in him, it means that nothing was chosen.
    /// </summary>
    public static long WornBy(UserData player, int personId, long uniform, int countryId, CostumeType role)
    {
        var choice = Array.Find(player.SuCostumeEquip ?? [], equip => (equip.PersonId, equip.CountryId) == (personId, countryId));
        return role switch
        {
            CostumeType.Cook => choice?.CookCostumeId ?? uniform,
            CostumeType.Staff => choice?.StaffCostumeId ?? uniform,
            _ => choice is { CustomerCostumeId: var chosen } && chosen != uniform ? chosen : Plain,
        };
    }

    /// <summary>Whether nobody can wear it at work.</summary>
    public static bool IsForGuests(MemoryDatabase database, long costumeId) =>
        !database.CostumePermissionMasterTable.All.Any(row => row.CostumeId == costumeId && row.CanEquipCook + row.CanEquipStaff > 0);

    /// <summary>
    /// Whether a costume is the person's own from the start, or owned and permitted for the role in that country. Every guest has plain clothes.
    /// </summary>
    public static bool CanWear(
        MemoryDatabase database, UserCostume[] owned, int personId, int countryId, CostumeType role, long costumeId) =>
        costumeId == Plain && role == CostumeType.Customer
        || database.CharacterMasterTable.All.Any(row => row.PersonId == personId && row.CostumeId == costumeId)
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
