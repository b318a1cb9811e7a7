using Studio.Build;

namespace Studio.Boards;

/// <summary>What a board looks like: an outline that tiles fill, or every single tile.</summary>
interface IShape
{
    /// <summary>Stands for everything that decides the board.</summary>
    string Key { get; }

    /// <returns>Null if the shape does not take so many tiles.</returns>
    FieldInfo? Lay(int slots, int seed, bool wholeTiles);

    /// <summary>All shapes by their names.</summary>
    static Dictionary<string, IShape> ReadAll(Workspace workspace)
    {
        var all = new Dictionary<string, IShape>();
        AddAll("stages/shapes.txt", Silhouette.Read);
        AddAll("stages/boards.txt", DrawnBoard.Read);
        return all;

        void AddAll(string file, Func<Drawing, IShape?> read)
        {
            foreach (var drawing in Drawing.ReadAll(workspace, file))
                if (read(drawing) is not { } shape) workspace.Problems.Add(drawing.Origin, $"{drawing.Name} is not drawn as the head of the file tells");
                else if (!all.TryAdd(drawing.Name, shape)) workspace.Problems.Add(drawing.Origin, $"there are two shapes {drawing.Name}");
        }
    }
}
