/*
 * Finds special orders by country through FindRun on the Ascending column CountryId, or by mission
 * id through the key.
 */
namespace Data;

public sealed partial class MissionKeyMasterTable
{
    public MasterRowRange<MissionKeyMaster> FindByCountryId(int countryId) => FindRun(countryId, row => row.CountryId);

    /// <summary>
    /// Filters the country's rows for the exact level; null when it has no such order.
    /// </summary>
    public MissionKeyMaster? FindByCountryIdAndLevel(int countryId, int level) =>
        FindByCountryId(countryId).FirstOrDefault(row => row.Level == level);

    public bool IsExistsMissionId(int missionId) => TryFind(missionId, out _);
}
