/*
 * Copies the run of rows with the given StageId into a new list.
 */
using Database.Puzzles;

namespace Database.Tables;

public sealed partial class EndlessStageMasterTable
{
    public List<EndlessStageMaster> FindEndlessStageMasters(int stageId) => [.. FindRun(stageId, row => row.StageId)];
}
