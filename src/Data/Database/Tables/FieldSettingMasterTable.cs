/*
 * Hands out the rows of one stage as a range from FindRun.
 */
using Database.Puzzles;

namespace Database.Tables;

public sealed partial class FieldSettingMasterTable
{
    public MasterRowRange<FieldSettingMaster> FindRangeByStageId(int stageId) => FindRun(stageId, row => row.StageId);
}
