namespace Game;

/// <summary>What the player sees and hears of one restaurant level's guests: their cards, new dishes, and the coins they pay. Ends with the level.</summary>
sealed class GuestRound : IDisposable
{
    readonly RestaurantPresenter presenter;
    readonly RestaurantModel model;
    readonly RestaurantView view;
    readonly RestaurantPerformer performer;
    readonly CompositeDisposable disposables = [];

    public GuestRound(RestaurantPresenter presenter, RestaurantModel model, RestaurantView view, RestaurantPerformer performer)
    {
        (this.presenter, this.model, this.view, this.performer) = (presenter, model, view, performer);
        disposables.Add(view.Follow(model.Missions));
        foreach (var guest in model.CharacterModelList.OfType<CharacterCustomer>())
            if (guest.Mission is { } mission && (guest.IsSitting || mission.IsCookingEnd())) view.Show(mission, isNew: false);
        disposables.Add(model.OnSit.Subscribe(Welcome));
        disposables.Add(model.OnFinishCook.Subscribe(ShowNewDish));
        disposables.Add(model.OnFinishEat.Subscribe(Pay));
    }

    public void Dispose() => disposables.Dispose();

    void Welcome(CharacterCustomer guest)
    {
        var mission = guest.Mission!;
        if (!mission.IsKeyMission) view.Show(mission, isNew: true);
        else if (!view.KeyMissionIcon.Node.Visible)
            performer.KeyMissionStart(mission, view.KeyMissionIcon.Node, () => model.Missions.RestaurantMissionDatas.Contains(mission), () =>
            {
                view.Show(mission, isNew: true);
                presenter.Report(TutorialMoment.KeyMissionShown);
            });
    }

    void ShowNewDish(CookOrder dish)
    {
        presenter.Report(TutorialMoment.DishCooked);
        if (!UserDataCache.Instance.IsTutorial && UserDataCache.Instance.UserData.FindUserRestaurantCooking(dish.Mission.CountryId, dish.MissionId, dish.Number) is { IsFirstCooking: 1 })
            performer.FirstCooking(dish.CookingId);
    }

    /// <summary>The reply has told what the restaurant holds now; the bonus for the whole order comes on top of the dish's own coins.</summary>
    void Pay(CookOrder dish)
    {
        if (model.Missions.UserRestaurant is not { } restaurant) return;
        var mission = dish.Mission;
        var isComplete = mission.IsKeyMission ? mission.IsCookingEnd() : !model.Missions.RestaurantMissionDatas.Contains(mission);
        var bonus = isComplete ? mission.CompleteFund : 0;
        var goal = RestaurantRules.GoalOf(DatabaseManager.Instance.Current, restaurant);
        var guest = model.CharacterModelList.FirstOrDefault(character => character.CharacterId == mission.CharacterId);
        var place = guest is null ? Vector2.Zero : presenter.GetScreenPosition(guest) / FundPerformData.CanvasUnits;

        Send(dish.Fund, restaurant.Fund - bonus);
        if (bonus > 0) Send(bonus, restaurant.Fund);
        if (mission.IsKeyMission && isComplete) presenter.Report(TutorialMoment.KeyMissionEaten);

        void Send(int fund, int sum) => presenter.PayFund(new(place, fund, sum, goal > 0 ? (float)sum / goal : 0));
    }
}
