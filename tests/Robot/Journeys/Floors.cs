using Gallery;
namespace Robot.Journeys;

/// <summary>
/// Shows every level of every restaurant in full work, and fails if a thing is drawn over one that stands before it:
/// <c>floors --pictures out</c>. Named levels are filmed for a while: <c>floors 2-5 99-1 seconds=60 step=0.5 --pictures out</c>.
/// </summary>
sealed class Floors : Journey
{
    /// <summary>In the fullest rooms somebody begins something in every fourth frame.</summary>
    const double LeastStill = 0.7;

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new Arguments([]));
        player.Wait("puzzleButton");
        var presenter = driver.Find<RestaurantPresenter>("restaurantPresenter");
        foreach (var restaurant in DatabaseManager.Instance.RestaurantMasterTable.All.OrderBy(row => row.CountryId).ThenBy(row => row.Level))
        {
            var name = $"{restaurant.CountryId}-{restaurant.Level}";
            if (arguments.Words.Count > 0 && !arguments.Words.Contains(name)) continue;
            var house = new FullHouse(DatabaseManager.Instance.Current, restaurant);
            var load = presenter.Show(restaurant, house.Surroundings);
            house.Begin(presenter.Model!, seconds: 60);
            driver.Finish(load);
            player.Save(name);
            var still = ShareOfStillFrames(driver, house, presenter.Model!);
            Console.WriteLine($"{name}: {still:P0} of the frames allocate nothing.");
            if (still < LeastStill) throw new InvalidOperationException("Frames allocate in which nobody begins anything.");
            Film(driver, house, presenter.Model!, arguments, name);
            CheckOrder(driver.Find<RestaurantContentDrawOrder>("drawOrder"), $"Level {restaurant.Level} in country {restaurant.CountryId}");
        }
    }

    /// <summary>The share of ten seconds' frames that allocate nothing: all but those in which somebody begins something.</summary>
    static double ShareOfStillFrames(Driver driver, FullHouse house, RestaurantModel model)
    {
        const int Frames = 600;
        var still = 0;
        for (var i = 0; i < Frames; i++)
        {
            house.Go(model, Driver.FrameTime);
            driver.Frames(1);
            if (driver.Counts.LastFrameBytes == 0) still++;
        }
        return (double)still / Frames;
    }

    /// <summary>Two pictures a second, or one every so many seconds.</summary>
    static void Film(Driver driver, FullHouse house, RestaurantModel model, Arguments arguments, string name)
    {
        if (arguments.Pictures is not { } folder || !arguments.Values.TryGetValue("seconds", out var seconds)) return;
        var step = float.Parse(arguments.Values.GetValueOrDefault("step", "0.5"));
        for (var i = 0; i * step < float.Parse(seconds); i++)
        {
            driver.Run(step);
            house.Go(model, step);
            driver.Save(Path.Combine(folder, name, $"{i:000}.png"));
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
