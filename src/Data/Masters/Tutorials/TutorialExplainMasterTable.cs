/*
 * Collects an explanation's pages in table order, not sorted by PageIndex.
 */
namespace Data;

public sealed partial class TutorialExplainMasterTable
{
    public List<TutorialExplainMaster> FindByExplainId(int explainId) => [.. Rows.Where(row => row.ExplainId == explainId)];
}
