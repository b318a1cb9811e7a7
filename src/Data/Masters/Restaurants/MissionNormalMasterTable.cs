/*
 * Finds ordinary orders by country through FindRun on the Ascending column CountryId.
 */
namespace Data;

public sealed partial class MissionNormalMasterTable
{
    public MasterRowRange<MissionNormalMaster> FindByCountryId(int countryId) => FindRun(countryId, row => row.CountryId);

    /// <summary>
    /// Narrows to the country first, then lazily keeps the rows of exactly this level.
    /// </summary>
    public IEnumerable<MissionNormalMaster> FindByCountryIdAndLevel(int countryId, int level) =>
        FindByCountryId(countryId).Where(row => row.Level == level);
}
