namespace Gallery;

/// <summary>Every level of every restaurant in full work.</summary>
public sealed class RestaurantsPage : Component
{
    [Wired] Text levelText = null!;
    [Wired] Button previousLevelButton = null!;
    [Wired] Button nextLevelButton = null!;

    /// <summary>After so many seconds dishes are on every stove and table.</summary>
    const float Lead = 60;

    RestaurantPresenter restaurant = null!;
    FullHouse house = null!;
    int level;

    protected override void OnCreate()
    {
        restaurant = Resources.Template<RestaurantPresenter>("Restaurant/Restaurant")!.Copy(Node.Scene.Node);
        restaurant.SetActiveUI(false);
        previousLevelButton.Clicked.Add(() => Show(level - 1));
        nextLevelButton.Clicked.Add(() => Show(level + 1));
        Show(0);
    }

    protected override void OnDestroy() => restaurant.Node.Destroy();

    protected override void OnUpdate(float dt) => house.Go(restaurant.Model!, dt);

    void Show(int index)
    {
        var restaurants = DatabaseManager.Instance.RestaurantMasterTable.All;
        level = (index + restaurants.Count) % restaurants.Count;
        levelText.Value = $"{restaurants[level].CountryId} - {restaurants[level].Level}";
        house = new(DatabaseManager.Instance.Current, restaurants[level]);
        restaurant.Show(restaurants[level], house.Surroundings).Forget();
        house.Begin(restaurant.Model!, Lead);
    }
}
