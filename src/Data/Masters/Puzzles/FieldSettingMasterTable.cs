/*
 * Picks one stage's rows through FindRun on StageId, the first of the record's two key columns.
 */
namespace Data;

public sealed partial class FieldSettingMasterTable
{
    public MasterRowRange<FieldSettingMaster> FindRangeByStageId(int stageId) => FindRun(stageId, row => row.StageId);
}
