using System.Collections.Concurrent;
using System.Text.Json;
using Studio.Build;

namespace Studio.Boards;

/// <summary>All board layouts: the number of each, its shape, and whether a conveyor runs over it.</summary>
public sealed class Layouts
{
    readonly Workspace workspace;
    readonly Dictionary<int, Plan> plans = [];
    readonly ConcurrentDictionary<int, Lazy<FieldInfo>> made = [];

    public Layouts(Workspace workspace)
    {
        this.workspace = workspace;
        var shapes = IShape.ReadAll(workspace);
        foreach (var stage in Course.ReadAll(workspace)) Add(stage.Origin, stage.Layout, Slots(stage.Layout), stage.Shape, stage.HasConveyor);
        foreach (var line in workspace.Table("stages/others.csv").Rows)
            Add(line.Origin, line.Int("layout"), line.Int("slots"), line["shape"], line["gimmicks"] == "conveyor");

        void Add(Origin origin, int number, int slots, string name, bool wholeTiles)
        {
            if (!shapes.TryGetValue(name, out var shape)) workspace.Problems.Add(origin, $"there is no shape {name}");
            else if (!plans.TryAdd(number, new(origin, slots, name, shape, wholeTiles))) workspace.Problems.Add(origin, $"layout {number} is used twice");
        }
    }

    public IEnumerable<int> Numbers => plans.Keys;

    /// <summary>Layouts of the courses name their slots: 105200017 has 52.</summary>
    public static int Slots(int layout) => layout / 100_000 % 100;

    public Origin OriginOf(int layout) => plans[layout].Origin;

    /// <summary>The layout's places; none for a number that does not exist or a shape that cannot be filled.</summary>
    public FieldInfo Get(int number) => made.GetOrAdd(number, _ => new(() => Read(number))).Value;

    /// <summary>Stands for everything that decides a layout.</summary>
    public string Key(int number) => plans.TryGetValue(number, out var plan)
        ? $"{CodeVersion.Of("Boards")} {number} {plan.Slots} {plan.WholeTiles} {plan.Shape.Key}"
        : "";

    /// <exception cref="SourceException">The shape cannot be filled with so many tiles.</exception>
    public byte[] Json(int number) => workspace.Store.Read(workspace.Store.GetOrMake(Key(number), () => Make(number, plans[number])));

    FieldInfo Read(int number)
    {
        if (!plans.ContainsKey(number)) return new([]);
        try
        {
            return JsonSerializer.Deserialize<FieldInfo>(Json(number), AssetJson.Options)!;
        }
        catch (SourceException e)
        {
            workspace.Problems.Add(e.Origin, e.Message);
            return new([]);
        }
    }

    static byte[] Make(int number, Plan plan)
    {
        var layout = plan.Shape.Lay(plan.Slots, number, plan.WholeTiles)
            ?? throw new SourceException(plan.Origin, $"{plan.Slots} tiles do not fit into the shape {plan.Name}");
        return JsonSerializer.SerializeToUtf8Bytes(layout, AssetJson.Options);
    }

    sealed record Plan(Origin Origin, int Slots, string Name, IShape Shape, bool WholeTiles);
}
