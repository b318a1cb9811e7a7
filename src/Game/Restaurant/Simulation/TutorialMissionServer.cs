namespace Game;

/// <summary>Sends the tutorial's own forms of the restaurant's requests. A refusal leads back to the beginning of the step.</summary>
public sealed class TutorialMissionServer(Component asker) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingStartRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number });

    public Task<bool> FinishCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingFinishRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number });

    public Task<bool> EndCooking(CookOrder order) =>
        IsGranted(new TutorialMissionCookingEndRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number });

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) => IsGranted(new TutorialMissionCookingShortenRequest
    {
        CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number, MethodType = (int)method,
    });

    /// <summary>The tutorial offers no way to give an order up.</summary>
    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) => Task.FromResult(false);

    public Task<bool> StartKeyMission(int countryId) => IsGranted(new TutorialMissionStartRequest { CountryId = countryId });

    public Task<bool> EndKeyMission(int countryId) => IsGranted(new TutorialMissionEndRequest { CountryId = countryId });

    async Task<bool> IsGranted<T>(IEndpoint<T> request) where T : ResponseBase
    {
        if (await asker.Send(request) is not null) return true;
        await TutorialManager.BeginAnew();
        return false;
    }
}
