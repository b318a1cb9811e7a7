/*
 * Filters Rows by group lazily, so a group's foods needn't stand next to each other.
 */
namespace Data;

public sealed partial class FoodMasterTable
{
    public IEnumerable<FoodMaster> FindRangeByGroupId(int groupId) => Rows.Where(row => row.GroupId == groupId);
}
