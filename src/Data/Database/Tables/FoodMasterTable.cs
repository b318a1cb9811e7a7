/*
 * Filters by GroupId lazily, so each enumeration scans the rows again.
 */
using Database.Restaurants;

namespace Database.Tables;

public sealed partial class FoodMasterTable
{
    public IEnumerable<FoodMaster> FindRangeByGroupId(int groupId) => Rows.Where(row => row.GroupId == groupId);
}
