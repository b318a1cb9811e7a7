namespace Game;

/// <summary>Sends the tutorial's own forms of the restaurant's requests. A refusal leads back to the beginning of the step.</summary>
public sealed class TutorialMissionServer(INetWork netWork) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingStartRepository(netWork), server => server.ApiTutorialMissionCookingStart(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> FinishCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingFinishRepository(netWork), server => server.ApiTutorialMissionCookingFinish(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> EndCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingEndRepository(netWork), server => server.ApiTutorialMissionCookingEnd(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) =>
        IsGranted(new TutorialMissionCookingShortenRepository(netWork), server => server.ApiTutorialMissionCookingShorten(order.Mission.CountryId, order.MissionId, order.Number, (int)method));

    /// <summary>The tutorial offers no way to give an order up.</summary>
    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) => Task.FromResult(false);

    public Task<bool> StartKeyMission(int countryId) =>
        IsGranted(new TutorialMissionStartRepository(netWork), server => server.ApiTutorialMissionStart(countryId));

    /// <summary>No country opens with the hut.</summary>
    public async Task<int[]?> EndKeyMission(int countryId)
    {
        var repository = new TutorialMissionEndRepository(netWork);
        return await IsGranted(repository, server => server.ApiTutorialMissionEnd(countryId)) ? [] : null;
    }

    static async Task<bool> IsGranted<T>(T repository, Func<T, Task> ask) where T : ApiRepository
    {
        await ask(repository);
        if (repository.IsError()) await TutorialManager.BeginAnew();
        return !repository.IsError();
    }
}
