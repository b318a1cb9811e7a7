using Studio.Build;

namespace Studio.Tables;

/// <summary>The scripts of all stories.</summary>
sealed class ScenarioBook : IAssetBook
{
    public IEnumerable<Asset> Assets(Workspace workspace) => Story.ReadAll(workspace, workspace.Master).Select(story => story.ToAsset());
}
