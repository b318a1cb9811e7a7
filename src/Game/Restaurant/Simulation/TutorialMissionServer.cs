namespace Game;

/// <summary>Sends the tutorial's own forms of the restaurant's requests. A refusal leads back to the beginning of the step.</summary>
public sealed class TutorialMissionServer(Component asker) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder dish) =>
        IsGranted(new TutorialMissionCookingStartRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });

    public Task<bool> FinishCooking(CookOrder dish) =>
        IsGranted(new TutorialMissionCookingFinishRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });

    public Task<bool> EndCooking(CookOrder dish) =>
        IsGranted(new TutorialMissionCookingEndRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });

    public Task<bool> Shorten(CookOrder dish, CookingShortenMethodType method) => IsGranted(new TutorialMissionCookingShortenRequest
    {
        CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number, MethodType = (int)method,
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
