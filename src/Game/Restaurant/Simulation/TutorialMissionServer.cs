using Networks;
using Tutorials;

namespace Restaurants;

/// <summary>Sends the tutorial's own forms of the restaurant's requests. A refusal leads back to the beginning of the step.</summary>
public sealed class TutorialMissionServer(INetWork netWork) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order)
    {
        var repository = new TutorialMissionCookingStartRepository(netWork);
        return IsGranted(repository, repository.ApiTutorialMissionCookingStart(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> FinishCooking(CookOrder order)
    {
        var repository = new TutorialMissionCookingFinishRepository(netWork);
        return IsGranted(repository, repository.ApiTutorialMissionCookingFinish(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> EndCooking(CookOrder order)
    {
        var repository = new TutorialMissionCookingEndRepository(netWork);
        return IsGranted(repository, repository.ApiTutorialMissionCookingEnd(order.Mission.CountryId, order.MissionId, order.Number));
    }

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method)
    {
        var repository = new TutorialMissionCookingShortenRepository(netWork);
        return IsGranted(repository, repository.ApiTutorialMissionCookingShorten(order.Mission.CountryId, order.MissionId, order.Number, (int)method));
    }

    /// <summary>The tutorial offers no way to give an order up.</summary>
    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) => Task.FromResult(false);

    public Task<bool> StartKeyMission(int countryId)
    {
        var repository = new TutorialMissionStartRepository(netWork);
        return IsGranted(repository, repository.ApiTutorialMissionStart(countryId));
    }

    /// <summary>No country opens with the hut.</summary>
    public async Task<int[]?> EndKeyMission(int countryId)
    {
        var repository = new TutorialMissionEndRepository(netWork);
        return await IsGranted(repository, repository.ApiTutorialMissionEnd(countryId)) ? [] : null;
    }

    static async Task<bool> IsGranted(ApiRepository repository, Task reply)
    {
        await reply;
        if (repository.IsError()) await TutorialManager.BeginAnew();
        return !repository.IsError();
    }
}
