using Engine;
using Gallery;

/// <summary>The people of a restaurant in full work, as they are drawn.</summary>
public sealed class PeopleTests : HomeTest
{
    const int Fox = 100020001;

    readonly FullHouse house;
    readonly RestaurantPresenter presenter;

    public PeopleTests()
    {
        var masters = new MemoryDatabase(File.ReadAllBytes(Path.Combine(Machine.ContentFolders[^1], "..", "RawAssets", "MasterData.bytes")));
        DatabaseManager.Instance.Preload(masters);
        var restaurant = masters.RestaurantMasterTable.FindByCountryIdAndCountryLevel(2, 3)!;
        house = new(masters, restaurant);
        presenter = Resources.Template<RestaurantPresenter>("Restaurant/Restaurant")!.Copy();
        Driver.Finish(presenter.Show(restaurant, house.Surroundings));
        Contents.SetActive(true); // a floor without pictures hides what stands on it
    }

    FieldContents Contents => presenter.Find<FieldContents>("contents")!;

    /// <summary>Whoever sits is drawn between the back and the front of his chair, and every dish between the arms that carry it.</summary>
    [Fact]
    public void Chairs_hold_their_guests_and_arms_their_dishes()
    {
        var files = new FigureFiles(Fox);
        var data = files.Read(files.Costumes[0]);
        int seated = 0, carried = 0, away = 0;
        for (var i = 0; i < 600; i++)
        {
            house.Go(presenter.Model!, 0.1f);
            Driver.Run(seconds: 0.1f);
            foreach (var person in presenter.Model!.CharacterModelList)
            {
                var view = presenter.Find($"{person.CharacterId}")!;
                var figure = view.Find<Figure>("skeleton")!;
                if (figure.Data is null)
                {
                    figure.Data = data;
                    figure.Split("SE");
                    Contents.Register(view.Get<CharacterView>()!);
                    continue;
                }
                var orders = figure.Slices.Select(slice => slice.Order ?? 0).ToArray();
                if (person is { IsSitting: true, Seat: { } seat })
                {
                    var chair = presenter.Find($"{seat.Furniture}")!;
                    Assert.InRange(orders[0], chair.Find("backSpriteRenderer")!.Order!.Value + 1, chair.Find("frontSpriteRenderer")!.Order!.Value - orders.Length);
                    seated++;
                }
                if (person.CarriedCookingId == 0) continue;
                var (dish, behind) = (view.Find("foodIcon")!, person.IsBack ? 1 : 2);
                Assert.InRange(dish.Order!.Value, orders[behind] + 1, orders[behind + 1] - 1);
                Assert.Equal(figure.Bone(person.IsBack ? "Cuisine_back" : "Cuisine_front")!.WorldPosition, dish.WorldPosition);
                carried++;
                if (person.IsBack) away++;
            }
        }
        Assert.True(seated > 0 && carried > away && away > 0, $"{seated} guests sat, {carried} dishes were carried, {away} of them away from the viewer.");
    }

    [Fact]
    public void Two_hundred_guests_leave_nothing_behind()
    {
        var (model, gone) = (presenter.Model!, 0);
        model.OnFinishExit.Subscribe(_ => gone++);
        house.Begin(model, seconds: 60);
        var nodes = NodesBesidePeople();
        while (gone < 200) house.Begin(model, seconds: 60);
        Assert.Equal(nodes, NodesBesidePeople());

        int NodesBesidePeople()
        {
            Driver.Run(seconds: 1);
            var views = presenter.Find("characterParent")!.Children;
            Assert.Equal(model.CharacterModelList.Select(person => $"{person.CharacterId}").Order(), views.Select(view => view.Name).Order());
            return Driver.Counts.Nodes - views.Sum(view => view.All<Node>().Count);
        }
    }
}
