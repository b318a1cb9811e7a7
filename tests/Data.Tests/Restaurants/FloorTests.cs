public sealed class FloorTests
{
    [Theory]
    [InlineData(Direction.SW, 10, 12, 20, 21)]
    [InlineData(Direction.NW, 9, 10, 18, 20)]
    [InlineData(Direction.NE, 8, 10, 19, 20)]
    [InlineData(Direction.SE, 10, 11, 20, 22)]
    public void A_piece_turns_about_its_cell(Direction direction, int left, int right, int bottom, int top) =>
        Assert.Equal(new(left, right, top, bottom), RestaurantContentRect.Footprint(new(10, 20), new(3, 1, 2), direction));

    [Fact]
    public void Only_what_is_open_to_the_entrance_is_reached()
    {
        var floor = new FloorMap();
        floor.SetContentValue(new(0, 39, 10, 10), (int)FurnitureType.Decoration);

        floor.FindReached(new(3, 3));

        Assert.Contains(new(3, 3), floor.Reached);
        Assert.All(floor.Reached, cell => Assert.True(cell.Y < 10));
        Assert.InRange(floor.Reached.Count, 350, 400);
    }

    [Fact]
    public void A_figure_stands_before_what_lies_behind_it_and_above_every_carpet()
    {
        var table = Volume(new(10, 10), new(2, 2, 2));
        var carpet = Volume(new(5, 5), new(8, 0, 8));

        Assert.True(Volume(new(10, 9), new(1, 2, 1)).IsDepthFront(table));
        Assert.False(Volume(new(10, 12), new(1, 2, 1)).IsDepthFront(table));
        Assert.True(table.IsDepthFront(carpet));
        Assert.False(carpet.IsDepthFront(table));
        Assert.True((Volume(new(10, 10), new(1, 1, 1)) with { Level = 1 }).IsDepthFront(table));

        static RestaurantContentVolume Volume(Cell cell, RestaurantContentSize size) =>
            new(cell.Z, size, RestaurantContentRect.Footprint(cell, size, Direction.SW));
    }
}
