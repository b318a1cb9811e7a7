namespace Game;

/// <summary>Leads the player from an order to all that can be done about it.</summary>
/// <param name="playStory">Ends with the story.</param>
/// <param name="extend">Lets the house grow.</param>
/// <param name="report">Tells the tutorial.</param>
sealed class OrderDesk(RestaurantModel model, Func<int, Task> playStory, Func<Task> extend, Action<TutorialMoment> report)
{
    public Task Open(RestaurantMissionData mission) => mission.IsKeyMission ? OpenKeyMission() : Lead(mission, MissionDialog.Ask(model, mission));

    /// <summary>What is done waits for its cook: there is nothing to hurry.</summary>
    public Task OpenCooking(CookOrder? dish) => dish?.IsCooking(UtilDateTime.Now) == true ? CookingDialog.Ask(model, dish) : Task.CompletedTask;

    /// <summary>The special order begins when it is opened for the first time.</summary>
    async Task OpenKeyMission()
    {
        var key = model.Missions.KeyMissionData!;
        if (UserDataCache.Instance.UserData.FindUserMission(key.CountryId, key.MissionId) is not { IsOpen: true })
        {
            if (!await model.ApiMissionStart()) return;
            if (DatabaseManager.Instance.MissionKeyMasterTable.TryFindByMissionId(key.MissionId, out var order)) await playStory(order.StartStoryId);
        }
        await Lead(key, KeyMissionDialog.Ask(model));
    }

    async Task Lead(RestaurantMissionData mission, Task<OrderAnswer> asked)
    {
        var answer = await asked;
        if (answer.Step == OrderStep.Begun) report(TutorialMoment.DishBegun);
        await (answer.Step switch
        {
            OrderStep.Cooking => OpenCooking(answer.Dish),
            OrderStep.Stage => StageStartDialog.Ask(answer.StageId, PuzzleGameType.Normal),
            OrderStep.Cancel => Cancel(mission),
            OrderStep.Extend => extend(),
            _ => Task.CompletedTask,
        });
    }

    async Task Cancel(RestaurantMissionData mission)
    {
        var isFree = UserDataCache.Instance.UserData.SuUserParam!.FreeMissionCancelCount < Payments.FreeCancels;
        var method = await (isFree ? CancelMissionDialogFree.Ask(Send) : CancelMissionDialogDonutsAndADS.Ask(Send));
        if (method is null) return;
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_ORDER_DISCARD);
        if (method == MissionCancelMethodType.Donuts)
            await DialogManager.Instance.ShowCommonDialog(
                StringDefine.Restaurant.CANCEL_DONUTS_CONFIRM_TITLE,
                string.Format(StringDefine.Restaurant.CANCEL_DONUTS_CONFIRM_MESSAGE, ObjectTypeExtensions.CurrencyName));
        if (method == MissionCancelMethodType.ADS)
            await DialogManager.Instance.ShowCommonDialog(StringDefine.Restaurant.CANCEL_ADS_CONFIRM_TITLE, StringDefine.Restaurant.CANCEL_ADS_CONFIRM_MESSAGE);

        async Task<bool> Send(MissionCancelMethodType method) => model.Missions.CanCancel(mission) && await model.ApiMissionCancel(mission, method);
    }
}
