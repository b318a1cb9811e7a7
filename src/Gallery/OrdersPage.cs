namespace Gallery;

/// <summary>The cards, dialogs and cut-ins of a restaurant's orders, with orders in every state.</summary>
public sealed class OrdersPage : Component
{
    [Wired] Text sampleText = null!;
    [Wired] Button previousSampleButton = null!;
    [Wired] Button nextSampleButton = null!;

    SampleRestaurant sample = null!;
    RestaurantPresenter restaurant = null!;
    RestaurantView view = null!;
    IDisposable? following;
    (string Name, Action Show)[] samples = [];
    int shown;

    protected override void OnCreate()
    {
        sample = new(this);
        var missions = sample.Model.Missions;
        restaurant = Resources.Template<RestaurantPresenter>("Restaurant/Restaurant")!.Copy(Node.Scene.Node);
        restaurant.Show(sample.Master).Forget();
        view = restaurant.Find<RestaurantView>("restaurantView")!;
        var performer = restaurant.Find<RestaurantPerformer>("restaurantPerformer")!;
        performer.Open().Forget();

        var cooking = missions.GetAllCookOrder().Where(dish => dish.Status == StatusType.CookingStart).MaxBy(dish => dish.CookingFinishTime)!;
        samples =
        [
            ("カード", () => ShowRow(missions)),
            .. missions.NormalMissionDatas.Select((mission, i) => ($"オーダー {i + 1}", (Action)(() => MissionDialog.Ask(sample.Model, mission).Forget()))),
            ("スペシャルオーダー", () => KeyMissionDialog.Ask(sample.Model).Forget()),
            ("ちょうりちゅう", () => CookingDialog.Ask(sample.Model, cooking).Forget()),
            ("ちょうり かんりょう", () => ShortenCookingEndDialog.Ask(1234, cooking.CookingId, "やきいも").Forget()),
            ("とりけし", () => CancelMissionDialogFree.Ask(_ => Task.FromResult(true)).Forget()),
            ("とりけし 2", () => CancelMissionDialogDonutsAndADS.Ask(_ => Task.FromResult(true)).Forget()),
            ("しょくざい", () => NeedFoodsDialog.Ask(cooking).Forget()),
            ("かくだい", () => PreExtendDialog.Ask(() => Task.FromResult(true)).Forget()),
            ("あたらしい くに", () => NewRestaurantDialog.Ask(UserDataCache.Instance.UserData.SuRestaurant![0]).Forget()),
            ("ずかん", () => FoodCatalogDialog.Ask().Forget()),
            ("しんメニュー", () => performer.FirstCooking(cooking.CookingId)),
            ("とくべつな おきゃくさま", () => performer.KeyMissionStart(missions.KeyMissionData!, view.KeyMissionIcon.Node, () => true, () => view.Show(missions.KeyMissionData!, isNew: true))),
            ("あたらしい おみせ", () => performer.Expand(sample.Master, () => Task.CompletedTask).Forget()),
        ];
        previousSampleButton.Clicked.Add(() => Show(shown - 1));
        nextSampleButton.Clicked.Add(() => Show(shown + 1));
        Show(0);
    }

    protected override void OnDestroy()
    {
        following?.Dispose();
        sample.Dispose();
        restaurant.Node.Destroy();
    }

    void Show(int index)
    {
        shown = (index + samples.Length) % samples.Length;
        sampleText.Value = samples[shown].Name;
        samples[shown].Show();
    }

    void ShowRow(MissionController missions)
    {
        following?.Dispose();
        following = view.Follow(missions);
        foreach (var mission in missions.RestaurantMissionDatas) view.Show(mission, isNew: true);
    }
}
