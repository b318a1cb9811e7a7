/*
 * Tries the restaurant behind home with a real player: touch, the debug panel, standing still
 * behind other screens, cooking, and whether anything piles up over many rounds. Restaurant.Run
 * only makes the account; Work.Prepare fills its store, and Work.Run does the rest after the
 * restart. The steps share one presenter and its model and depend on their order, as Direct acts
 * on the guest whom Greet has tapped. A step that finds something wrong throws and ends the
 * journey.
 */
using System.Numerics;
using R3;

namespace Robot.Journeys;

/// <summary>
/// Cooks for the guests behind "Home" until they are eaten, taps people, and comes back again and again:
/// <c>restaurant --pictures out</c>.
/// </summary>
sealed class Restaurant : Journey
{
    /// <summary>
    /// Dishes counts the single meals in Serve, while the other two say how often Rounds.Repeat
    /// goes home again and builds the room anew.
    /// </summary>
    const int Returns = 50, Dishes = 50, Rebuilds = 10;

    /// <summary>Seconds from the stove to the empty plate.</summary>
    const float LongestDish = 420;

    public override Journey? AfterRestart => new Work();

    public override void Run(Driver driver, Arguments arguments) => new Start().Run(driver, new([]));

    sealed class Work : Journey
    {
        public override void Prepare(string dataFolder) => ChangePlayer(dataFolder, state =>
        {
            // A thousand of each food, so that the dishes of Cook and Serve do not run out of
            // ingredients.
            var foods = DatabaseManager.Instance.FoodMasterTable.All;
            state.SuFood = [.. foods.Select(food => new UserFood { FoodId = food.FoodId, Quantity = 1000 })];
        });

        public override void Run(Driver driver, Arguments arguments)
        {
            var player = new Player(driver, arguments);
            driver.Start("Splash");
            player.Wait("restaurantPresenter");
            var restaurant = driver.Find<RestaurantPresenter>("restaurantPresenter");
            // The model may not be there yet, which counts as nobody sitting.
            driver.Until(() => restaurant.Model?.CharacterModelList.Any(person => person.IsSitting) ?? false, atMost: 60);
            player.Save("home");

            Greet(driver, player, restaurant);
            Direct(driver, player, restaurant);
            Leave(driver, player, restaurant);
            Cook(driver, player, restaurant);
            Serve(driver, restaurant);
            Rounds.Repeat(driver, "A room built anew", Rebuilds, () => driver.Finish(restaurant.Rebuild()));
            Rounds.Repeat(driver, "A return to home", Returns, () => Rounds.CheckWayHome(driver, () => Scenes.AllOf<HomeMain>().Single().ChangeScene(SceneName.HOME, null, FadeType.NormalFade)));
        }

        /// <summary>A tap brings a heart or a note, a drag that begins on somebody moves the room.</summary>
        static void Greet(Driver driver, Player player, RestaurantPresenter restaurant)
        {
            var guest = restaurant.Model!.CharacterModelList.OfType<CharacterCustomer>().First(guest => guest.IsSitting);
            // Worked out anew at each call, since the place on the screen changes with the room.
            // The check of the drag below rests on that.
            Vector2 Face() => restaurant.GetScreenPosition(guest) - new Vector2(0, 50);
            driver.Tap(Face());
            driver.Run(seconds: 0.3f);
            // Only images that can be seen are counted, as a bubble may also hold hidden ones. One
            // tap has to bring exactly one.
            var answer = restaurant.All<RestaurantOnomatopoeiaPerformer>().SelectMany(bubble => bubble.All<WorldImage>()).Count(image => image.Node.Alpha > 0);
            player.Save("heart", rest: 0);
            if (answer != 1) throw new InvalidOperationException($"A tap on {guest} brings {answer} answers.");

            driver.Run(seconds: 2);
            var before = Face();
            // The drag is 100 long, from 80 across and 60 down the other axis. The guest has to
            // shift by at least 40 of that, and the drag back afterwards restores the view for the
            // next steps.
            driver.Drag(before, before + new Vector2(80, 60));
            driver.Run(seconds: 0.1f);
            if (Vector2.Distance(before, Face()) < 40) throw new InvalidOperationException("A drag that begins on a guest does not move the room.");
            driver.Drag(before + new Vector2(80, 60), before);
        }

        /// <summary>Whoever was tapped last does what the debug panel says.</summary>
        static void Direct(Driver driver, Player player, RestaurantPresenter restaurant)
        {
            // Set by the tap in Greet, so that step has to come before.
            var guest = restaurant.Model!.Tapped!;
            player.PressOption("ちょっと まつ");
            if (!restaurant.Model.Works.IsBusy(guest)) throw new InvalidOperationException($"{guest} does not wait.");
            // The guest stays the same object and only its id changes, so the old id must be kept
            // for the comparison.
            var before = guest.CharacterId;
            player.PressOption("べつの だれかに なる");
            player.Save("panel");
            driver.Key("F1");
            player.Save("somebody-else");
            if (guest.CharacterId == before) throw new InvalidOperationException($"{guest} is still the same.");
        }

        /// <summary>Behind another screen the restaurant stands still and is silent. Whoever got new clothes meanwhile wears them afterwards.</summary>
        static void Leave(Driver driver, Player player, RestaurantPresenter restaurant)
        {
            var people = restaurant.Model!.CharacterModelList;
            player.Press("stageSelectButton", "STAGE SELECT");
            driver.Run(seconds: 1);
            // The array fixes the places of this moment. A lazy query would read the list again
            // later and compare it with itself.
            var places = people.Select(person => person.Position).ToArray();
            var sounds = driver.Sounds.Count;
            var cook = people.First(person => person.CharacterRole == CharacterRole.Cook);
            // The clothes change while the restaurant is hidden, and the ten seconds that follow
            // must bring no step and no sound all the same.
            UserDataCache.Instance.UserData.SuCostumeEquip =
                [new() { PersonId = cook.PersonId, CountryId = RestaurantLocalSaveData.GetCurrentCountryId(), CookCostumeId = SkeletonDataBase.DefaultSkinId }];
            driver.Run(seconds: 10);
            if (driver.Sounds.Count > sounds || !people.Select(person => person.Position).SequenceEqual(places))
                throw new InvalidOperationException("The restaurant lives on behind another screen.");

            // Looks the figure up by id each time, so it also finds one that was replaced on the
            // way home.
            Figure Look() => restaurant.Find($"{cook.CharacterId}")!.Find<Figure>("skeleton")!;
            var before = Look().Data;
            player.Press("homeButton", "puzzleButton");
            driver.Until(() => Look().Data != before);
            player.Save("dressed");
        }

        /// <summary>
        /// Begins three dishes and hurries them with the debug options, then waits until guests
        /// have eaten as many as were begun.
        /// </summary>
        static void Cook(Driver driver, Player player, RestaurantPresenter restaurant)
        {
            var options = new RestaurantOptions(restaurant);
            int begun = 0, eaten = 0;
            restaurant.Model!.OnStartCook.Subscribe(_ => begun++);
            restaurant.Model.OnFinishEat.Subscribe(_ => eaten++);
            for (var i = 0; i < 3; i++) driver.Finish(options.Cook());
            driver.Run(seconds: 3);
            player.Save("cooking");
            for (var i = 0; i < 3; i++) driver.Finish(options.Finish());
            driver.Until(() => restaurant.Model!.CharacterModelList.Any(person => person.CarriedCookingId != 0), atMost: 60);
            player.Save("carried");
            // The marks are switched on for one picture only, as the setting is shared and would
            // show in the later ones.
            DebugOptions.Current.EnableDebugTileMap = true;
            player.Save("marks", rest: 0.1f);
            DebugOptions.Current.EnableDebugTileMap = false;
            // Without the first condition, 0 eaten of 0 begun would pass at once.
            driver.Until(() => begun > 0 && eaten == begun, atMost: LongestDish);
            player.Save("eaten");
        }

        /// <summary>Guest after guest eats and goes. Whenever as many people and cards are there as before, as much lives as then.</summary>
        static void Serve(Driver driver, RestaurantPresenter restaurant)
        {
            var model = restaurant.Model!;
            var eaten = 0;
            using var meals = model.OnFinishEat.Subscribe(_ => eaten++);
            // The first count for each number of people and cards is the measure for later ones.
            // If 4 people and 3 cards come up after dishes 2 and 9, the ninth must match the
            // second.
            var alive = new Dictionary<(int People, int Cards), LifeCounts>();
            for (var served = 1; served <= Dishes; served++)
            {
                driver.Finish(model.StartCook(model.Missions.NormalMissionDatas.SelectMany(order => order.CookOrders).First(dish => dish.Status == StatusType.None)));
                // The next dish waits until this one is eaten and each order has its guest in a
                // seat, so that counts are taken in comparable moments.
                driver.Until(() => eaten == served && model.Missions.RestaurantMissionDatas.All(IsSeated), atMost: LongestDish);
                driver.Run(seconds: 3);
                // Running tweens would be counted as living things, so they have to end first.
                driver.Until(() => driver.Counts.Tweens == 0);
                // These two are set to zero to keep them out of the comparison.
                var now = driver.Counts with { PicturesDecoded = 0, LastFrameBytes = 0 };
                var size = (People: model.CharacterModelList.Count, Cards: Scenes.AllOf<MissionIcon>().Count);
                // TryAdd succeeds only for a new size and then stores the count. For a known size
                // the stored count is compared.
                if (alive.TryAdd(size, now) || alive[size] == now) continue;
                throw new InvalidOperationException($"With {size.People} people {alive[size]} lived before, and {now} after {served} dishes.");
            }
            Console.WriteLine($"After {eaten} dishes as much lives as after the first ones.");

            bool IsSeated(RestaurantMissionData order) => model.CharacterModelList.Any(guest => guest is CharacterCustomer { IsSitting: true } sitting && sitting.Mission == order);
        }
    }
}
