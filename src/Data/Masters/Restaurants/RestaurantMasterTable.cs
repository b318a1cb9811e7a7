/*
 * Finds a country's restaurant rows through FindRun on the Ascending column CountryId and picks or
 * compares levels among them.
 */
namespace Data;

public sealed partial class RestaurantMasterTable
{
    public MasterRowRange<RestaurantMaster> FindByCountryId(int countryId) => FindRun(countryId, row => row.CountryId);

    public RestaurantMaster? FindByCountryIdAndCountryLevel(int countryId, int countryLevel) =>
        FindByCountryId(countryId).FirstOrDefault(row => row.Level == countryLevel);

    public bool IsMaxLevel(int countryId, int level)
    {
        var levels = FindByCountryId(countryId);
        // Any comes first so that Max runs only when there are rows; an unknown country gives
        // false. With levels 1 to 5, 4 gives false, while 5 and 6 give true.
        return levels.Any && level >= levels.Max(row => row.Level);
    }
}
