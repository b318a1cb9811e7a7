using System.Text.Json;
using Studio.Build;

namespace Studio.Boards;

/// <summary>The board layouts as assets, and the places at which the food box adds tiles.</summary>
sealed class LayoutBook : IAssetBook
{
    public IEnumerable<Asset> Assets(Workspace workspace)
    {
        foreach (var number in workspace.Layouts.Numbers)
            yield return new($"Puzzle/StageData/Stage_{number}.asset", $"layout {workspace.Layouts.Key(number)}", () => workspace.Layouts.Json(number));
        yield return Asset.FromText("Puzzle/StageData/Stage_AddBase.asset", JsonSerializer.Serialize(AddBase(), AssetJson.Options));
    }

    /// <summary>
    /// Every whole tile of the board, scattered: four tiles that are delivered side by side would leave nearly a third of the
    /// boards without a way to clear them.
    /// </summary>
    public static FieldInfo AddBase()
    {
        var places = from y in Enumerable.Range(0, 6) from x in Enumerable.Range(0, 8) select (X: x * 2, Y: y * 4);
        return new([.. places.OrderBy(place => (place.X * 7 + place.Y * 5 + place.X * place.Y) % 47).Select((place, i) => new FieldData(place.X, place.Y, 0, i + 1))]);
    }
}
