using Networks;

namespace Restaurants;

/// <summary>Sends the restaurant's requests.</summary>
public sealed class MissionServer(INetWork netWork) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order)
    {
        var repository = new MissionCookingStartRepository(netWork);
        return IsGranted(repository, repository.ApiMissionCookingStart(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> FinishCooking(CookOrder order)
    {
        var repository = new MissionCookingFinishRepository(netWork);
        return IsGranted(repository, repository.ApiMissionCookingFinish(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> EndCooking(CookOrder order)
    {
        var repository = new MissionCookingEndRepository(netWork);
        return IsGranted(repository, repository.ApiMissionCookingEnd(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method)
    {
        var repository = new MissionCookingShortenRepository(netWork);
        return IsGranted(repository, repository.ApiMissionCookingShorten(order.Mission.CountryId, order.MissionId, order.Number, (int)method));
    }

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method)
    {
        var repository = new MissionCancelRepository(netWork);
        return IsGranted(repository, repository.ApiMissionCancel(mission.CountryId, mission.MissionId, (int)method));
    }

    public Task<bool> StartKeyMission(int countryId)
    {
        var repository = new MissionStartRepository(netWork);
        return IsGranted(repository, repository.ApiMissionStart(countryId));
    }

    public async Task<int[]?> EndKeyMission(int countryId)
    {
        var repository = new MissionEndRepository(netWork);
        return await IsGranted(repository, repository.ApiMissionEnd(countryId)) ? repository.Action.OpenCountryIds ?? [] : null;
    }

    static async Task<bool> IsGranted(ApiRepository repository, Task reply)
    {
        await reply;
        return !repository.IsError();
    }
}
