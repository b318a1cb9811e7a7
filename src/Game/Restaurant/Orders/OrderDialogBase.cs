namespace Game;

/// <summary>
/// The base of the two order dialogs: the guest, what he would like to eat, and a row for each dish. It always shows how far the
/// dishes have come, and stays open while one is begun.
/// </summary>
public abstract class OrderDialogBase : CountryDialogBase, ITutorialAction
{
    [Wired] Header header = null!;
    [Wired] HousePicture housePicture = null!;
    [Wired] Image[] cookingImages = null!;
    [Wired] CookMission[] cookMissions = null!;

    readonly ImageLoader imageLoader = new();
    OrderAnswer answer;

    protected RestaurantModel Model { get; private set; } = null!;
    protected RestaurantMissionData Mission { get; private set; } = null!;

    protected static async Task<OrderAnswer> Ask<T>(string template, RestaurantModel model, RestaurantMissionData mission) where T : OrderDialogBase =>
        (await DialogManager.Instance.ShowDialog<T>(template, dialog => dialog.SetData(model, mission))).answer;

    protected override void OnCreate()
    {
        base.OnCreate();
        header.Initialize();
        header.SetActiveMenu(false);
        header.SetActivePlusButton(false);
        this.AskForCommand();
    }

    public virtual IEnumerable<Node>? Targets(string name) => cookMissions[0].Targets(name);

    /// <summary>Ends the dialog and leads on.</summary>
    protected void End(OrderStep step) => End(new OrderAnswer(step));

    protected virtual void Refresh()
    {
        for (var i = 0; i < cookMissions.Length; i++)
            if (i < Mission.CookOrders.Count) cookMissions[i].SetData(Mission.CookOrders[i], imageLoader);
            else cookMissions[i].SetEmpty();
    }

    void End(OrderAnswer answer)
    {
        this.answer = answer;
        Hide();
    }

    void SetData(RestaurantModel model, RestaurantMissionData mission)
    {
        (Model, Mission) = (model, mission);
        SetCountryId(mission.CountryId);
        ShowGuest();
        Refresh();
        model.Missions.OnUpdateCookOrder.Subscribe(_ => Refresh()).AddTo(this);
        UserDataCache.Instance.UserData.OnUpdateUserData.Subscribe(_ => Refresh()).AddTo(this);
    }

    void ShowGuest()
    {
        for (var i = 0; i < cookingImages.Length; i++)
        {
            cookingImages[i].Node.Visible = i < Mission.CookOrders.Count;
            if (i < Mission.CookOrders.Count) imageLoader.CacheLoad(AssetDataLoad.Address(AssetAddress.TEXTURE_COOKING_PATH, Mission.CookOrders[i].CookingId), cookingImages[i]);
        }
        SetIconData(Mission.CharacterId, Mission.CountryId, CostumeType.Customer, imageLoader);
        if (Model.Missions.UserRestaurant is { } held) housePicture.Show(held);
    }

    /// <summary>In the tutorial the foods are looked at in the middle of the order.</summary>
    internal async Task ShowFoods(CookOrder dish)
    {
        await NeedFoodsDialog.Ask(dish);
        this.AskForCommand();
    }

    internal async Task StartCook(CookOrder dish)
    {
        var result = await Model.StartCook(dish);
        if (result == StartCookResult.Started && UserDataCache.Instance.IsTutorial) End(OrderStep.Begun);
        if (result != StartCookResult.Full) return;
        await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Restaurant.DIALOG_TITLE_MULTI_COOKING, string.Format(StringDefine.Restaurant.DIALOG_MESSAGE_MULTI_COOKING, Dishes.MaxDishes));
    }

    /// <summary>What is done already waits for its cook: there is nothing to hurry.</summary>
    internal void OpenCooking(CookOrder dish)
    {
        if (dish.IsCooking(UtilDateTime.Now)) End(new OrderAnswer(OrderStep.Cooking, dish));
    }

    internal async Task GoToStage(int foodId)
    {
        var stageId = UserDataCache.Instance.IsTutorial
            ? Tutorial.StageOf(UserDataCache.Instance.UserData.SuUserParam!.TutorialStep)
            : FoodStages.Find(DatabaseManager.Instance.Current, UserDataCache.Instance.UserData, Mission.CountryId, foodId);
        if (stageId != 0) End(new OrderAnswer(OrderStep.Stage, StageId: stageId));
        else await DialogManager.Instance.ShowCommonDialog(StringDefine.Restaurant.DIALOG_TITLE_NO_STAGE, StringDefine.Restaurant.DIALOG_MESSAGE_NO_STAGE);
    }
}
