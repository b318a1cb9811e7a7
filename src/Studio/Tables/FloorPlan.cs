using Studio.Build;

namespace Studio.Tables;

/// <summary>One line of a floor plan: a piece of furniture, or a place for somebody.</summary>
/// <param name="What">"entrance", "waiter", or the name of a piece.</param>
/// <param name="Cell">Its nearest cell.</param>
/// <param name="Facings">Which way a piece faces; at a table, which way its guests do.</param>
/// <param name="Cook">Who works at a stove.</param>
public sealed record PlanLine(Origin Origin, string What, Cell Cell, Direction[] Facings, int Cook);

/// <summary>
/// What stands on the floor of one restaurant level. All levels of a country are written in one file, each as the one before and
/// what it adds; how, its first lines tell.
/// </summary>
public sealed class FloorPlan
{
    /// <summary>Cells along a side of the room, which begins at the floor's near corner.</summary>
    public int Size { get; private init; }

    /// <summary>The tiled part of the floor.</summary>
    public RestaurantContentRect? Kitchen { get; private init; }

    public IReadOnlyList<PlanLine> Lines { get; private init; } = [];

    /// <summary>Which piece a general name like "table" stands for.</summary>
    public IReadOnlyDictionary<string, string> Names { get; private init; } = new Dictionary<string, string>();

    /// <summary>The plans of a country by level.</summary>
    public static IReadOnlyDictionary<int, FloorPlan> Read(string content, int country, Problems problems)
    {
        var file = $"restaurants/floors/country-{country}.txt";
        var plans = new Dictionary<int, FloorPlan>();
        var lines = new List<PlanLine>();
        var names = new Dictionary<string, string>();
        int level = 0, size = 0;
        int[]? kitchen = null;
        var text = File.Exists(Path.Combine(content, file)) ? File.ReadAllLines(Path.Combine(content, file)) : [];
        for (var i = 0; i < text.Length; i++)
        {
            var words = text[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#") continue;
            var origin = new Origin(file, i + 1);
            int[] numbers = [.. words.Skip(1).Where(word => int.TryParse(word, out _)).Select(int.Parse)];
            Direction[] facings = [.. words.Where(word => word is "SW" or "SE" or "NW" or "NE").Select(Enum.Parse<Direction>)];
            switch (words[0], numbers)
            {
                case ("level", [var next]):
                    Finish();
                    level = next;
                    break;
                case ("room", [var cells]):
                    size = cells;
                    break;
                case ("kitchen", [_, _, _, _]):
                    kitchen = numbers;
                    break;
                case ("new", []) when words.Length == 3:
                    names[words[1]] = words[2];
                    break;
                case ("away", [var x, var y]):
                    if (lines.RemoveAll(line => line.Cell == new Cell(x, y)) == 0) problems.Add(origin, "nothing stands there");
                    break;
                case (_, [var x, var y, ..]) when words.Length == 1 + numbers.Length + facings.Length:
                    lines.Add(new(origin, words[0], new(x, y), facings, numbers.ElementAtOrDefault(2)));
                    break;
                default:
                    problems.Add(origin, $"\"{text[i].Trim()}\" is not understood");
                    break;
            }
        }
        Finish();
        return plans;

        void Finish()
        {
            if (level == 0) return;
            plans[level] = new()
            {
                Size = size,
                Kitchen = kitchen is [var left, var bottom, var width, var depth]
                    ? new(FromWall(left), FromWall(left) + width - 1, FromWall(bottom) + depth - 1, FromWall(bottom))
                    : null,
                Lines = [.. lines.Select(line => line with { Cell = new(FromWall(line.Cell.X), FromWall(line.Cell.Y)) })],
                Names = new Dictionary<string, string>(names),
            };
        }

        int FromWall(int place) => place < 0 ? size + place : place;
    }
}
