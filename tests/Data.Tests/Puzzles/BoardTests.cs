/*
 * Tests Board on many boards made by chance and on a few tiny ones laid by hand. NewBoard deals a
 * board from a seed, TakePairs plays it part of the way, and CheckWhole then tests what must hold
 * for any board in play. The tests between them cover shuffling, deliveries, undo, birds, holders
 * and sliding. The seed fixes the layout and the deal, and most messages name it, so a failing
 * board can be made again.
 */
namespace Data.Tests;

public class BoardTests
{
    static readonly int[] Foods = [.. Enumerable.Range(1, 12)];

    /// <summary>Rows that stand half a tile off the usual places, in a scattered order.</summary>
    static readonly FieldInfo AddLayout = new([.. Enumerable.Range(0, 28).Select(i => new FieldData(2 * (i % 7), 4 * (i / 7) + 1, 0, 1 + i * 5 % 28))]);

    /// <summary>
    /// The total is twice a random number, so that every tile can have a partner. Waiting tiles
    /// stand in the queue and not on the field, so the layout gets only count - waiting places.
    /// </summary>
    static Board NewBoard(uint seed, int waiting = 0, int birds = 0, int boxes = 0)
    {
        var random = new RandomUtil(seed);
        var count = 2 * random.Range(14, 32);
        var gimmicks = new GimmickData();
        gimmicks.SetValue(GimmickType.Line, waiting);
        gimmicks.SetValue(GimmickType.PelloWind, birds);
        gimmicks.SetValue(GimmickType.FoodBox, boxes);
        var board = new Board(random) { AddFieldInfo = AddLayout };
        board.Deal(Layouts.Random(random, count - waiting), count, Foods, gimmicks);
        return board;
    }

    static void TakePairs(Board board, int count)
    {
        // Stops early when no free pair is left, so fewer than count pairs may go. The pair is
        // written to the history before it is taken, which is what Undo later gives back.
        for (var i = 0; i < count && board.FindPair() is { } pair; i++)
        {
            board.AddHistory(pair);
            board.Take(pair.Tile1, pair.Tile2);
        }
    }

    /// <summary>
    /// A board is whole when each food is left an even number of times, each tile lies on layer 0,
    /// 1 or 2, and no two tiles of one layer overlap. Queue tiles are left out of the last check,
    /// as they have no place on the field.
    /// </summary>
    static void CheckWhole(Board board, uint seed)
    {
        var left = board.Remaining.ToArray();
        Assert.True(left.GroupBy(tile => tile.TileID).All(food => food.Count() % 2 == 0), $"Seed {seed}: a food without a partner.");
        Assert.True(left.All(tile => tile.Z is >= 0 and < 3), $"Seed {seed}: a tile left the layers.");
        var board2 = left.Where(tile => !tile.IsLine).ToArray();
        for (var i = 0; i < board2.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.False(board2[i].Z == board2[j].Z && board2[i].Overlaps(board2[j]), $"Seed {seed}: two tiles share a place.");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    [InlineData(14)]
    public void Every_shuffle_can_be_cleared_in_its_order(int waiting)
    {
        var refused = 0;
        for (uint seed = 1; seed <= 1000; seed++)
        {
            var board = NewBoard(seed, waiting);
            TakePairs(board, (int)seed % 20);
            // A null result means the shuffle was refused, which is allowed for up to 300 of the
            // 1000 seeds; the range check at the end keeps refusals from hiding a broken shuffle.
            if (board.ResetShuffle() is not { } pairs)
            {
                refused++;
                continue;
            }
            CheckWhole(board, seed);
            var left = board.Remaining.ToList();
            // Replays the promised order on a copied list and judges freedom by the plain rule in
            // Layouts, so Board's own idea of a free tile is not used to prove itself.
            foreach (var (first, second) in pairs)
            {
                Assert.Equal(first.TileID, second.TileID);
                Assert.True(Layouts.IsFree(first, left) && Layouts.IsFree(second, left), $"Seed {seed}: a pair is not free.");
                // The queue is served from the front: a waiting tile may go only when no other
                // left has a smaller QueueOrder.
                if (second.IsLine) Assert.Equal(left.Where(tile => tile.IsLine).Min(tile => tile.Place.QueueOrder), second.Place.QueueOrder);
                left.Remove(first);
                left.Remove(second);
            }
            // With a queue the order may stop as soon as the last waiting tile is gone; without
            // one it must empty the board.
            Assert.True(left.Count == 0 || waiting > 0 && !left.Any(tile => tile.IsLine), $"Seed {seed}: tiles are left over.");
        }
        Assert.InRange(refused, 0, 300);
    }

    [Fact]
    public void Deliveries_slide_under_the_stack_without_blocking_it()
    {
        for (uint seed = 1; seed <= 400; seed++)
        {
            var board = NewBoard(seed, boxes: 2);
            TakePairs(board, (int)seed % 9);
            var before = board.RemainingCount;
            var added = board.CreateAddTile(6, targetFirst: true);
            // Deliveries that find no place go into the stock, so only the sum of board and stock
            // must grow by exactly 6.
            Assert.Equal(before + 6, board.RemainingCount + board.StockCount);
            Assert.True(added.Count == 0 || added.Any(tile => tile.TileID == board.FoodBoxTargetId));
            CheckWhole(board, seed);
        }
    }

    [Fact]
    public void Undo_gives_back_two_tiles_that_can_be_taken()
    {
        var board = NewBoard(7);
        TakePairs(board, 3);
        var pair = board.Undo()!.Value;
        Assert.True(board.IsFree(pair.Tile1) && board.IsFree(pair.Tile2));
        board.Take(pair.Tile1, pair.Tile2);
        // A shuffle drops the history, since the old places no longer fit the tiles. A new deal
        // must do the same, which the last lines check.
        board.ResetShuffle();
        Assert.Null(board.Undo());
        TakePairs(board, 1);
        board.Deal(new([new(0, 0, 0, 1), new(4, 0, 0, 2)]), 2, Foods, new GimmickData());
        Assert.False(board.CheckHistory());
    }

    [Fact]
    public void Birds_take_over_a_whole_pair_or_none()
    {
        for (uint seed = 1; seed <= 200; seed++)
        {
            var board = NewBoard(seed, waiting: 4, birds: 2);
            CheckWhole(board, seed);
            Assert.True(board.Tiles.Count(tile => tile.TileType == TileType.PelloWind) is 2 or 4);

            // If both birds lay free at the start, the first tap could take them and finish the
            // board at once.
            board = NewBoard(seed, birds: 1);
            Assert.False(board.Tiles.Where(tile => tile.TileType == TileType.PelloWind).All(board.IsFree), $"Seed {seed}: the first tap would end the board.");
        }
        // Two stacked tiles are the whole board here, so no pair can be turned into birds; the
        // answer is null and both tiles keep their food.
        var small = new Board(new RandomUtil(1));
        small.Deal(new([new(0, 0, 0, 1), new(0, 0, 1, 2)]), 2, [5], new GimmickData());
        Assert.Null(small.PlacePelloWind());
        Assert.All(small.Tiles, tile => Assert.Equal(5, tile.TileID));
    }

    [Fact]
    public void A_tile_is_held_by_those_on_it_or_else_by_both_neighbours()
    {
        var board = new Board(new RandomUtil(1));
        // Three tiles in a row, with a fourth on the next layer over the middle one. While it lies
        // there it is the only holder; once taken, the neighbours two cells to the left and right
        // hold the middle tile instead.
        board.Deal(new([new(0, 0, 0, 1), new(2, 0, 0, 2), new(4, 0, 0, 3), new(2, 2, 1, 4)]), 4, [5, 6], new GimmickData());
        Tile At(int x, int z) => board.Tiles.Single(tile => tile.X == x && tile.Z == z);

        Assert.Equal([At(2, 1)], board.HoldersOf(At(2, 0)));
        board.Take(At(2, 1));
        Assert.Equal([At(0, 0), At(4, 0)], board.HoldersOf(At(2, 0)));
    }

    [Fact]
    public void A_tile_slides_to_the_nearer_end_of_its_row()
    {
        var board = new Board(new RandomUtil(1));
        board.Deal(new([.. Enumerable.Range(0, 6).Select(i => new FieldData(2 * i, 0, 0, i + 1))]), 6, [1, 2, 3], new GimmickData());
        // The row runs from x = 0 to 10. The tile at 8 is nearer the right end, so it goes to 10
        // and the last tile moves back to 8. The tile at 2 goes left to 0 in the same way.
        var tile = board.Tiles[4];
        board.Slide(tile);
        Assert.Equal((10, 8), (tile.X, board.Tiles[5].X));
        board.Slide(board.Tiles[1]);
        Assert.Equal((0, 2), (board.Tiles[1].X, board.Tiles[0].X));
        CheckWhole(board, 0);
    }
}
