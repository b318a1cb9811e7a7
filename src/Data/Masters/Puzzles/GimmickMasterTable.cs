/*
 * Picks one stage's gimmicks through FindRun on StageId, the first of the record's two key
 * columns.
 */
namespace Data;

public sealed partial class GimmickMasterTable
{
    public MasterRowRange<GimmickMaster> FindRangeByStageId(int stageId) => FindRun(stageId, row => row.StageId);
}
