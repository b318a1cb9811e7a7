/*
 * Tests how a board is paired, which tiles count as free, and how foods are chosen. Deal.Pair
 * settles the order of pairs first, GiveFoods then puts one food on each pair, and the test
 * replays that order against the plain rule in Layouts. Pile is tested by itself on tiny groups of
 * tiles.
 */
namespace Data.Tests;

public class DealTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(14)]
    public void Every_deal_can_be_cleared_in_its_own_order(int waiting)
    {
        for (uint seed = 1; seed <= 300; seed++)
        {
            var random = new RandomUtil(seed);
            var count = 2 * random.Range(14, 35);
            var tiles = Layouts.Random(random, count - waiting).CreateTiles(count, waiting);
            var deal = Deal.Pair(tiles, random);
            if (deal.IsBlind) Assert.Fail($"Seed {seed} was paired blindly.");
            deal.GiveFoods([1, 2, 3, 4, 5, 6, 7]);

            var left = new List<Tile>(tiles);
            // Waiting tiles must turn up in queue order 1, 2, 3 and so on over all pairs, the
            // first of a pair before the second.
            var next = 1;
            foreach (var (first, second) in deal.Pairs)
            {
                Assert.Equal(first.TileID, second.TileID);
                Assert.True(Layouts.IsFree(first, left) && Layouts.IsFree(second, left), $"Seed {seed}: a pair is not free.");
                foreach (var tile in new[] { first, second }.Where(tile => tile.IsLine)) Assert.Equal(next++, tile.Place.QueueOrder);
                left.Remove(first);
                left.Remove(second);
            }
            Assert.Empty(left);
        }
    }

    [Theory]
    [InlineData("alone", true, true, new int[0])]
    [InlineData("half covered by the layer above", false, false, new[] { 1, 0, 1 })]
    [InlineData("closed on both sides", false, true, new[] { 2, 3, 0, -2, -3, 0 })]
    [InlineData("right side closed, left neighbour one cell away", true, true, new[] { 2, 0, 0, -3, 0, 0 })]
    [InlineData("neighbours a whole row off", true, true, new[] { 2, 4, 0, -2, 4, 0 })]
    [InlineData("neighbours on another layer", true, true, new[] { 2, 0, 1, -2, 0, 1 })]
    public void A_tile_is_free_when_uncovered_with_an_open_side(string place, bool free, bool uncovered, int[] others)
    {
        // The numbers in others come in threes: the offset in x, y and layer from the tested tile
        // at (6, 6, 0), which has index 0.
        Tile[] tiles = [new(6, 6, 0), .. others.Chunk(3).Select(at => new Tile(6 + at[0], 6 + at[1], at[2]))];
        var pile = new Pile(tiles);
        Assert.True(pile.IsFree(0) == free && pile.IsUncovered(0) == uncovered, place);

        // Taking all the others must free the tile, and putting them back must bring the old
        // answer again, so Pile's bookkeeping has to work both ways.
        for (var i = 1; i < tiles.Length; i++) pile.Take(i);
        Assert.True(pile.IsFree(0), place);
        for (var i = 1; i < tiles.Length; i++) pile.PutBack(i);
        Assert.True(pile.IsFree(0) == free, place);
    }

    /// <summary>
    /// 40 tiles are 20 pairs. With 30 foods each pair gets its own, giving 20; with 12 they are too
    /// few, so 10 foods serve two pairs each.
    /// </summary>
    [Theory]
    [InlineData(40, 30, 20)]
    [InlineData(40, 12, 10)]
    public void Foods_cover_one_pair_each_or_two_when_there_are_few(int tiles, int foods, int expected)
    {
        FoodGroup[] groups = [new([.. Enumerable.Range(100, foods / 2)], 3, 2), new([.. Enumerable.Range(200, foods - foods / 2)], 1, 1)];
        var chosen = FoodGroup.ChooseFoods(groups, tiles, new RandomUtil(5));
        Assert.Equal(expected, chosen.Distinct().Count());
        Assert.True(chosen.Count(food => food >= 200) >= 1 && chosen.Count(food => food < 200) >= 2);
    }
}
