using Database;
using Puzzles;
using Studio.Boards;
using Studio.Build;
using Utility;

namespace Studio.Tuning;

/// <summary>Deals stages to players without a window.</summary>
sealed class TryOut(Workspace workspace)
{
    readonly IReadOnlyDictionary<int, FieldInfo> layouts = workspace.Layouts.Numbers.ToDictionary(number => number, workspace.Layouts.Get);
    readonly FieldInfo addBase = LayoutBook.AddBase();

    public MemoryDatabase Master { get; } = workspace.Master.Build();

    public PuzzlePlay Open(PuzzleStage stage, int seed) => new(Master, stage, layouts, addBase, new RandomUtil((uint)seed));
}
