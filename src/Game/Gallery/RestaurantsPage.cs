using Database;
using Restaurants;

namespace Gallery;

/// <summary>Every level of every restaurant, furnished.</summary>
public sealed class RestaurantsPage : Component
{
    [Wired] Text levelText = null!;
    [Wired] Button previousLevelButton = null!;
    [Wired] Button nextLevelButton = null!;

    RestaurantPresenter restaurant = null!;
    int level;

    protected override void OnCreate()
    {
        restaurant = Resources.Template<RestaurantPresenter>("Restaurant/Restaurant")!.Copy(Node.Scene.Node);
        previousLevelButton.Clicked.Add(() => Show(level - 1));
        nextLevelButton.Clicked.Add(() => Show(level + 1));
        Show(0);
    }

    protected override void OnDestroy() => restaurant.Node.Destroy();

    void Show(int index)
    {
        var restaurants = DatabaseManager.Instance.RestaurantMasterTable.All;
        level = (index + restaurants.Count) % restaurants.Count;
        levelText.Value = $"{restaurants[level].CountryId} - {restaurants[level].Level}";
        restaurant.Show(restaurants[level]).Forget();
    }
}
