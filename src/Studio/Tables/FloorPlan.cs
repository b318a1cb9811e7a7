using Restaurants;
using Studio.Build;

namespace Studio.Tables;

/// <summary>One line of a floor plan: what stands where, in cells from the near corner of the room.</summary>
public sealed record PlanLine(Origin Origin, string What, string[] Words, Cell Cell, Direction Direction)
{
    /// <summary>Which cook works at a stove, or stands at a cook's place; which kind of decoration a piece is.</summary>
    public int Number { get; init; }

    public bool IsMain => Words.Contains("main");
}

/// <summary>The plan of a restaurant level. Every country dresses it with its own furniture.</summary>
public sealed class FloorPlan
{
    readonly List<PlanLine> lines = [];

    /// <summary>Cells along a side of the room, which begins at the floor's near corner.</summary>
    public int Size { get; private set; } = FloorGeometry.Size;

    public IEnumerable<PlanLine> Lines(string what) => lines.Where(line => line.What == what);

    public static FloorPlan Read(Workspace workspace, string file)
    {
        var plan = new FloorPlan();
        string[] text = File.ReadAllLines(workspace.PathOf(file));
        for (int i = 0; i < text.Length; i++)
        {
            string[] words = text[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#") continue;
            var origin = new Origin(file, i + 1);
            int[] numbers = [.. words.Skip(1).Where(word => int.TryParse(word, out _)).Select(int.Parse)];
            var direction = Enum.GetValues<Direction>().LastOrDefault(facing => words.Contains(facing.ToString()));
            switch (words[0], numbers)
            {
                case ("room", [var size]):
                    plan.Size = size;
                    break;
                case ("entrance" or "waiter" or "counter" or "seat", [var x, var y]):
                    Add(new(x, y), 0);
                    break;
                case ("stove", [var x, var y, var cook]):
                    Add(new(x, y), cook);
                    break;
                case ("cook" or "piece", [var number, var x, var y]):
                    Add(new(x, y), number);
                    break;
                default:
                    workspace.Problems.Add(origin, $"\"{text[i].Trim()}\" is not understood");
                    break;
            }

            void Add(Cell cell, int number) =>
                plan.lines.Add(new(origin, words[0], words, cell, direction) { Number = number });
        }
        return plan;
    }
}
