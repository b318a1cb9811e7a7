using Studio.Build;

namespace Studio.Tables;

/// <summary>Reads all master rows from their sources.</summary>
static class MasterSources
{
    public static MasterRows Read(Workspace workspace)
    {
        var rows = new MasterRows();
        PlainTables.AddTo(rows, workspace);
        Catalogue.AddTo(rows, workspace);
        People.AddTo(rows, workspace);
        Wares.Describe(rows);
        StageRows.AddTo(rows, workspace);
        EndlessRows.AddTo(rows, workspace);
        RestaurantLevels.AddTo(rows, workspace);
        Orders.AddTo(rows, workspace);
        Floors.AddTo(rows, workspace);
        foreach (var story in Story.ReadAll(workspace, rows)) story.AddTo(rows);
        return rows;
    }
}
