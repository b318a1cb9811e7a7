/*
 * Collects the commands of one action in table order, not sorted by Index.
 */
namespace Data;

public sealed partial class TutorialActionMasterTable
{
    public List<TutorialActionMaster> FindByTutorialActionId(int tutorialActionId) =>
        [.. Rows.Where(row => row.TutorialActionId == tutorialActionId)];
}
