namespace Game;

/// <summary>One thing that the player is shown or asked for.</summary>
public sealed record TutorialCommand(string? CommandName, TutorialCommandParameterData Parameters, IReadOnlyList<TutorialExplainMaster> ExplainList)
{
    /// <summary>The commands of a list in their order; those at one place keep the order of their ids.</summary>
    public static IEnumerable<TutorialCommand> ListOf(int tutorialActionId) =>
        from row in DatabaseManager.Instance.TutorialActionMasterTable.FindByTutorialActionId(tutorialActionId)
        orderby row.Index, row.Id
        select new TutorialCommand(row.Command, TutorialCommandParameterData.Read(row.Parameter), PagesOf(row.ExplainId));

    static TutorialExplainMaster[] PagesOf(int explainId) =>
        [.. DatabaseManager.Instance.TutorialExplainMasterTable.FindByExplainId(explainId).OrderBy(page => page.PageIndex)];
}
