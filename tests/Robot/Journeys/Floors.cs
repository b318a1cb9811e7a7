using Database;
using Restaurants;

namespace Robot.Journeys;

/// <summary>
/// Shows every level of every restaurant with its furniture, and fails if a piece is drawn over one that stands before it:
/// <c>floors --pictures out</c>.
/// </summary>
sealed class Floors : Journey
{
    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new Arguments([]));
        player.Wait("puzzleButton");
        var field = driver.Find<FieldManager>("fieldManager");
        foreach (var restaurant in DatabaseManager.Instance.RestaurantMasterTable.All.OrderBy(row => row.CountryId).ThenBy(row => row.Level))
        {
            var furniture = new FurnitureManager();
            furniture.SetLayout(DatabaseManager.Instance.Current, restaurant.CountryId, restaurant.Level);
            field.Clear();
            driver.Finish(field.Load(restaurant, furniture));
            player.Save($"{restaurant.CountryId}-{restaurant.Level}");
            CheckOrder(driver.Find<RestaurantContentDrawOrder>("drawOrder"), $"Level {restaurant.Level} in country {restaurant.CountryId}");
        }
    }

    /// <summary>In whatever order the pieces come, the nearer of two is drawn over the other.</summary>
    static void CheckOrder(RestaurantContentDrawOrder order, string floor)
    {
        var pieces = order.Contents.ToArray();
        for (var round = 0; round < 5; round++)
        {
            new Random(round).Shuffle(pieces);
            order.Clear();
            foreach (var piece in pieces) order.Register(piece);
            order.SetInitialize();

            var sorted = order.Contents;
            for (var far = 1; far < sorted.Count; far++)
                for (var near = 0; near < far; near++)
                    if (sorted[far].Volume.IsDepthFront(sorted[near].Volume) && !sorted[near].Volume.IsDepthFront(sorted[far].Volume))
                        throw new InvalidOperationException($"{floor}: {sorted[near].Volume} is drawn over {sorted[far].Volume}.");
        }
        Console.WriteLine($"{floor}: {pieces.Length} pieces in their order.");
    }
}
