/*
 * Selects positions in two steps: first take the rows of a country and level, then pass them to
 * the other two methods to filter by type. Rows is thus scanned once, however many types are asked
 * for.
 */
namespace Data;

public sealed partial class RestaurantPositionMasterTable
{
    public RestaurantPositionMaster[] GetActiveRestaurantPositionMasters(int countryId, int level) =>
        Array.FindAll(Rows, row => row.CountryId == countryId && row.Level == level);

    /// <summary>
    /// Doesn't read Rows and checks only the type, so the caller has to narrow the rows beforehand.
    /// Gives the first match, or null.
    /// </summary>
    public RestaurantPositionMaster? GetPositionMaster(
        IEnumerable<RestaurantPositionMaster> positionMastersByCountryLevels, RestaurantPositionType type) =>
        positionMastersByCountryLevels.FirstOrDefault(row => row.Type == (int)type);

    /// <summary>
    /// The same filter for types with several points; no match gives an empty array.
    /// </summary>
    public RestaurantPositionMaster[] GetPositionMasters(
        IEnumerable<RestaurantPositionMaster> positionMastersByCountryLevels, RestaurantPositionType type) =>
        [.. positionMastersByCountryLevels.Where(row => row.Type == (int)type)];
}
