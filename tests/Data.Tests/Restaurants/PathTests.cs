public sealed class PathTests
{
    [Theory]
    [InlineData("to itself", 0, 0, 0, 0, "0,0")]
    [InlineData("next door", 5, 5, 5, 6, "5,6")]
    [InlineData("along a row", 3, 4, 12, 4, "12,4")]
    [InlineData("one bend", 0, 0, 2, 2, "2,0 2,2")]
    [InlineData("one bend, unevenly", 0, 0, 3, 1, "3,0 3,1")]
    [InlineData("around a wall", 18, 10, 22, 10, "18,13 21,13 21,10 22,10")]
    [InlineData("out of furniture", 20, 10, 19, 10, "19,10")]
    [InlineData("onto furniture", 19, 10, 20, 10, "")]
    [InlineData("into a closed room", 0, 0, 30, 30, "")]
    public void The_way_is_told_by_its_corners(string what, int fromX, int fromY, int toX, int toY, string corners)
    {
        var floor = new FloorMap();
        floor.SetContentValue(new(20, 20, 12, 2), (int)FurnitureType.Counter);
        foreach (var wall in new RestaurantContentRect[] { new(28, 32, 28, 28), new(28, 32, 32, 32), new(28, 28, 32, 28), new(32, 32, 32, 28) })
            floor.SetContentValue(wall, (int)FurnitureType.Decoration);

        var way = PathFinder.FindPath(floor, new(fromX, fromY), new(toX, toY));

        Assert.Equal((what, corners), (what, way is null ? "" : string.Join(' ', way.Select(cell => $"{cell.X},{cell.Y}"))));
    }

    /// <summary>Ties are decided by the places that cells have in the open set, so the quick search must keep them.</summary>
    [Fact]
    public void In_random_rooms_the_way_is_that_of_the_plain_search()
    {
        var random = new Random(5);
        var found = 0;
        for (var room = 0; room < 400; room++)
        {
            var floor = new FloorMap();
            for (var piece = random.Next(120); piece > 0; piece--)
            {
                var (x, y) = (random.Next(40), random.Next(40));
                floor.SetContentValue(new(x, x + random.Next(5), y + random.Next(5), y), (int)FurnitureType.Table);
            }
            Cell from = new(random.Next(40), random.Next(40)), to = new(random.Next(40), random.Next(40));
            var way = PathFinder.FindPath(floor, from, to);
            if (way is not null) found++;
            Assert.Equal(PlainSearch.FindPath(floor, from, to), way);
        }
        Assert.InRange(found, 100, 390);
    }

    [Theory]
    [InlineData(Direction.SW, 14, 11, 12, 11, 10, 11)]
    [InlineData(Direction.NE, 9, 11, 10, 11, 13, 11)]
    [InlineData(Direction.NW, 11, 9, 11, 10, 11, 13)]
    [InlineData(Direction.SE, 11, 14, 11, 12, 11, 10)]
    [InlineData(Direction.SE, 14, 14, 14, 14, 14, 10)]
    public void A_table_tells_where_the_dish_of_a_chair_stands_and_what_lies_across(Direction chair, int x, int y, int dishX, int dishY, int acrossX, int acrossY)
    {
        var table = new RestaurantContentRect(10, 12, 12, 10);

        Assert.Equal(new(dishX, dishY), table.GetTableImagePositionByChairData(new(x, y), chair));
        Assert.Equal(new(acrossX, acrossY), table.GetStraddlePosition(new(x, y), chair));
    }
}
