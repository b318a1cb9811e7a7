/*
 * Finds a stage's boards by halving, which relies on StageId ascending along Id.
 */
namespace Data;

public sealed partial class EndlessStageMasterTable
{
    public List<EndlessStageMaster> FindEndlessStageMasters(int stageId) => [.. FindRun(stageId, row => row.StageId)];
}
