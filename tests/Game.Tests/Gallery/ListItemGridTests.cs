/*
 * Checks the pure arithmetic of ListItemGrid: which entry sits in which cell, which line or page
 * is nearest to a place, and how an endless list wraps. Nothing is drawn and no driver is needed.
 * The tests derive their variants from one shared grid by "with" expressions, which leave that
 * grid unchanged.
 */
using Gallery;
public sealed class ListItemGridTests
{
    /// <summary>Two entries beside each other, three lines a page; pages 330 apart.</summary>
    static readonly ListItemGrid Grid = new() { ItemCount = 7, LinePerPage = 3, ItemPerLine = 2, ItemSize = 100, LineGap = 10, PageGap = 10 };

    /// <summary>
    /// Seven entries at six a page leave one for the second page, so three lines and one more are
    /// needed; whole pages make it six. Along the list, entry 3 starts the second column; otherwise
    /// entry 1 does. -1 marks an empty cell.
    /// </summary>
    [Theory]
    [InlineData(true, false, 4, "0 3, 1 4, 2 5, 6 -1")]
    [InlineData(true, true, 6, "0 3, 1 4, 2 5, 6 -1, -1 -1, -1 -1")]
    [InlineData(false, false, 4, "0 1, 2 3, 4 5, 6 -1")]
    public void Entries_fill_pages_along_the_list_or_line_by_line(bool isAlong, bool hasWholePages, int lines, string cells)
    {
        var grid = Grid with { IsAlong = isAlong, HasWholePages = hasWholePages };

        Assert.Equal((2, 4, lines), (grid.PageCount, grid.LineCount, grid.Lines));
        Assert.Equal(cells, string.Join(", ", Enumerable.Range(0, lines).Select(line => $"{grid.ItemAt(line, 0)} {grid.ItemAt(line, 1)}")));
        for (var item = 0; item < 7; item++)
        {
            // CellOf has to be the exact inverse of ItemAt in every layout.
            var (line, position) = grid.CellOf(item);
            Assert.Equal(item, grid.ItemAt(line, position));
        }
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(60, 1, 0)]
    [InlineData(170, 2, 1)]
    [InlineData(-40, 0, 0)]
    // A page further down the view shows all that is left: the list is at its end.
    [InlineData(200, 2, 1)]
    public void Knows_the_nearest_line_and_page(double place, int line, int page)
    {
        const double Room = 200;
        Assert.Equal((line, page), (Grid.LineAt(place), Grid.PageAt(place, Room)));
    }

    [Theory]
    [InlineData(0.25, 0)]
    [InlineData(0.35, 1)]
    [InlineData(0.6, 1)]
    [InlineData(1.2, 1)]
    [InlineData(1.35, 2)]
    [InlineData(-0.35, -1)]
    [InlineData(-0.25, 0)]
    public void A_drag_turns_the_page_once_a_share_of_it_is_passed(double pages, int wanted)
    {
        // 600 entries make 100 pages, which keeps page 20 far from both ends.
        var grid = Grid with { ItemCount = 600 };
        var from = grid.StartOfPage(20);
        var place = from + pages * grid.PageSize;

        // With a share of 0.3, a drag of 1.2 pages goes one page on, as the remaining 0.2 is too
        // little, while 1.35 goes two.
        Assert.Equal(20 + wanted, grid.PageAt(place, 100_000) + ListItemGrid.StepAfter(place - from, grid.PageSize, share: 0.3));
    }

    /// <summary>Views of every length, from shorter than a line to longer than the whole list.</summary>
    [Fact]
    public void An_endless_list_has_no_hole_and_no_line_twice()
    {
        var grid = Grid with { ItemCount = 8, IsEndless = true };
        for (var view = 50; view < 600; view += 50)
            for (var place = -1000.0; place < 1000; place += 7)
            {
                var (first, last) = grid.LinesIn(place, place + view);
                // More lines than the grid has would show one twice. The other bound is what can
                // touch the view: a view of 50 can touch 50 / 110 + 2 = 2.
                Assert.InRange(last - first + 1, 1, Math.Min(grid.Lines, view / 110 + 2));
                // The first line must still reach into the view, and the one before it must end at
                // or before its edge.
                Assert.True(grid.StartOfLine(first) + 100 > place && grid.StartOfLine(first - 1) + 100 <= place);
                // Either every line is in use, or the next one begins past the far edge, so no
                // hole is left.
                Assert.True(last - first + 1 == grid.Lines || grid.StartOfLine(last + 1) >= place + view);
            }
    }

    /// <summary>
    /// Of eight entries, 7 lies one step behind 0, so the result is -1, and going from 7 to 0 leads
    /// on to 8. At an equal distance of 4 the way goes forward. From -3, entry 5 is already there.
    /// </summary>
    [Theory]
    [InlineData(0, 7, -1)]
    [InlineData(0, -1, -1)]
    [InlineData(7, 8, 8)]
    [InlineData(7, 0, 8)]
    [InlineData(0, 4, 4)]
    [InlineData(-3, 5, -3)]
    public void An_endless_list_takes_the_nearer_way(int from, int wanted, int to) =>
        Assert.Equal(to, (Grid with { IsEndless = true }).Toward(from, wanted, 8));
}
