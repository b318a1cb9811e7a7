/*
 * Scans the rows for the ExplainId and returns the matches as a new list.
 */
using Database.Tutorials;

namespace Database.Tables;

public sealed partial class TutorialExplainMasterTable
{
    public List<TutorialExplainMaster> FindByExplainId(int explainId) => [.. Rows.Where(row => row.ExplainId == explainId)];
}
