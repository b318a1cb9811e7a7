namespace Game;

/// <summary>Sends the restaurant's requests.</summary>
public sealed class MissionServer(INetWork netWork) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order) =>
        IsGranted(new MissionCookingStartRepository(netWork), server => server.ApiMissionCookingStart(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> FinishCooking(CookOrder order) =>
        IsGranted(new MissionCookingFinishRepository(netWork), server => server.ApiMissionCookingFinish(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> EndCooking(CookOrder order) =>
        IsGranted(new MissionCookingEndRepository(netWork), server => server.ApiMissionCookingEnd(order.Mission.CountryId, order.MissionId, order.Number));

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) =>
        IsGranted(new MissionCookingShortenRepository(netWork), server => server.ApiMissionCookingShorten(order.Mission.CountryId, order.MissionId, order.Number, (int)method));

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) =>
        IsGranted(new MissionCancelRepository(netWork), server => server.ApiMissionCancel(mission.CountryId, mission.MissionId, (int)method));

    public Task<bool> StartKeyMission(int countryId) =>
        IsGranted(new MissionStartRepository(netWork), server => server.ApiMissionStart(countryId));

    public async Task<int[]?> EndKeyMission(int countryId)
    {
        var repository = new MissionEndRepository(netWork);
        return await IsGranted(repository, server => server.ApiMissionEnd(countryId)) ? repository.Action.OpenCountryIds ?? [] : null;
    }

    static async Task<bool> IsGranted<T>(T repository, Func<T, Task> ask) where T : ApiRepository
    {
        await ask(repository);
        return !repository.IsError();
    }
}
