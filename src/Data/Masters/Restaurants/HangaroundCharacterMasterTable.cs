/*
 * Collects the rows of a country at exactly the given level; those of lower levels aren't
 * included, and no match gives an empty array.
 */
namespace Data;

public sealed partial class HangaroundCharacterMasterTable
{
    public HangaroundCharacterMaster[] GetHangaroundCharacterMasters(int countryId, int countryLevel) =>
        Array.FindAll(Rows, row => row.CountryId == countryId && row.Level == countryLevel);
}
