/*
 * Copies one stage's rows into a new list by scanning Rows; no match gives an empty list.
 */
namespace Data;

public sealed partial class EventEndlessStageMasterTable
{
    public List<EventEndlessStageMaster> FindByStageId(int stageId) => [.. Rows.Where(row => row.StageId == stageId)];
}
