using Networks;

namespace Restaurants;

/// <summary>Sends the restaurant's requests.</summary>
public sealed class MissionServer(INetWork netWork) : IMissionServer
{
    public async Task<bool> StartCooking(CookOrder order)
    {
        var repository = new MissionCookingStartRepository(netWork);
        await repository.ApiMissionCookingStart(order.Mission.CountryId, order.MissionId, order.Number);
        return !repository.IsError();
    }

    public async Task<bool> FinishCooking(CookOrder order)
    {
        var repository = new MissionCookingFinishRepository(netWork);
        await repository.ApiMissionCookingFinish(order.Mission.CountryId, order.MissionId, order.Number);
        return !repository.IsError();
    }

    public async Task<bool> EndCooking(CookOrder order)
    {
        var repository = new MissionCookingEndRepository(netWork);
        await repository.ApiMissionCookingEnd(order.Mission.CountryId, order.MissionId, order.Number);
        return !repository.IsError();
    }

    public async Task<bool> Shorten(CookOrder order, CookingShortenMethodType method)
    {
        var repository = new MissionCookingShortenRepository(netWork);
        await repository.ApiMissionCookingShorten(order.Mission.CountryId, order.MissionId, order.Number, (int)method);
        return !repository.IsError();
    }

    public async Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method)
    {
        var repository = new MissionCancelRepository(netWork);
        await repository.ApiMissionCancel(mission.CountryId, mission.MissionId, (int)method);
        return !repository.IsError();
    }

    public async Task<bool> StartKeyMission(int countryId)
    {
        var repository = new MissionStartRepository(netWork);
        await repository.ApiMissionStart(countryId);
        return !repository.IsError();
    }

    public async Task<int[]?> EndKeyMission(int countryId)
    {
        var repository = new MissionEndRepository(netWork);
        await repository.ApiMissionEnd(countryId);
        return repository.IsError() ? null : repository.Action.OpenCountryIds ?? [];
    }
}
