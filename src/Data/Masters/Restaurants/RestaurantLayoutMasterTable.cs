/*
 * Finds placed furniture by country through FindRun, or by kind through a scan.
 */
namespace Data;

public sealed partial class RestaurantLayoutMasterTable
{
    public MasterRowRange<RestaurantLayoutMaster> FindByCountryId(int countryId) => FindRun(countryId, row => row.CountryId);

    /// <summary>
    /// FurnitureId is neither key nor marked Ascending here, so this filters all Rows, lazily and
    /// across countries.
    /// </summary>
    public IEnumerable<RestaurantLayoutMaster> FindByFurnitureId(int furnitureId) =>
        Rows.Where(row => row.FurnitureId == furnitureId);
}
