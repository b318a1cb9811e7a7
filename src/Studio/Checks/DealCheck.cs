using Studio.Build;

namespace Studio.Checks;

/// <summary>Deals every stage many times with the game's own deal and plays the pairs in their order: no board may be a trap.</summary>
sealed class DealCheck : ICheck
{
    const int Deals = 50;

    public void Run(CheckContext context) => Parallel.ForEach(context.All<StageMaster>(), stage =>
    {
        var waiting = context.Master.GimmickMasterTable.FindRangeByStageId(stage.StageId).Where(row => row.GimmickType == (int)GimmickType.Line).Sum(row => row.Param);
        var key = $"{CodeVersion.Of("Boards")} dealt {context.Workspace.Layouts.Key(stage.Pattern)} {stage.UseTile} {waiting}";
        try
        {
            context.Workspace.Store.GetOrMake(key, () =>
                FindTrap(context.Workspace.Layouts.Get(stage.Pattern), 2 * stage.UseTile, waiting) is { } trap ? throw new InvalidDataException(trap) : []);
        }
        catch (InvalidDataException e)
        {
            context.Report(stage, e.Message);
        }
    });

    public static string? FindTrap(FieldInfo layout, int tileCount, int waiting)
    {
        for (uint seed = 0; seed < Deals; seed++)
        {
            var tiles = layout.CreateTiles(tileCount, waiting);
            var deal = Deal.Pair(tiles, new RandomUtil(seed));
            if (deal.IsBlind) return $"deal {seed} finds no way to clear the board";
            var pile = new Pile(tiles);
            var places = tiles.Select((tile, i) => (tile, i)).ToDictionary(pair => pair.tile, pair => pair.i);
            foreach (var pair in deal.Pairs)
                foreach (var tile in new[] { pair.Tile1, pair.Tile2 })
                    if (pile.IsFree(places[tile]) || tile == pair.Tile2) pile.Take(places[tile]);
                    else return $"deal {seed} pairs a tile that is not free";
            if (pile.Remaining > 0) return $"deal {seed} leaves {pile.Remaining} tiles";
        }
        return null;
    }
}
