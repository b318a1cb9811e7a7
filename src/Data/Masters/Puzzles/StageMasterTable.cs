/*
 * Finds a country's stages by scanning Rows, and counts the first in row order as the start of the
 * course.
 */
namespace Data;

public sealed partial class StageMasterTable
{
    /// <summary>The first stage of a country's course.</summary>
    public bool TryFindFirstStageIdByCountryId(int countryId, out int stageId)
    {
        // A country without stages gives null and so 0, which the next line reports as not found;
        // 0 therefore can't serve as a real stage id.
        stageId = GetStageMastersForCountryId(countryId).FirstOrDefault()?.StageId ?? 0;
        return stageId != 0;
    }

    /// <summary>
    /// Lazy, so each enumeration scans Rows again.
    /// </summary>
    public IEnumerable<StageMaster> GetStageMastersForCountryId(int countryId) =>
        Rows.Where(row => row.CountryId == countryId);
}
