/*
 * Scans the rows for the StageId and returns the matches as a new list.
 */
using Database.Puzzles;

namespace Database.Tables;

public sealed partial class EventEndlessStageMasterTable
{
    public List<EventEndlessStageMaster> FindByStageId(int stageId) => [.. Rows.Where(row => row.StageId == stageId)];
}
