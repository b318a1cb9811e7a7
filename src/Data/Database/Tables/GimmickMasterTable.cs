/*
 * Hands out the run of rows with one StageId as a range.
 */
using Database.Puzzles;

namespace Database.Tables;

public sealed partial class GimmickMasterTable
{
    public MasterRowRange<GimmickMaster> FindRangeByStageId(int stageId) => FindRun(stageId, row => row.StageId);
}
