namespace Game;

/// <summary>Sends the restaurant's requests.</summary>
public sealed class MissionServer(Component asker) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder dish) =>
        IsGranted(new MissionCookingStartRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });

    /// <summary>Too early when the game's clock is ahead. The refusal does not put it right, so something is asked that is granted.</summary>
    public async Task<bool> FinishCooking(CookOrder dish)
    {
        var (reply, error) = await asker.Try(
            new MissionCookingFinishRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });
        if (error is { ErrorCode: ErrorCodeDefine.Common.IllegalError }) await asker.Send(new UserHomeRequest());
        return reply is not null;
    }

    public Task<bool> EndCooking(CookOrder dish) =>
        IsGranted(new MissionCookingEndRequest { CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number });

    public Task<bool> Shorten(CookOrder dish, CookingShortenMethodType method) => IsGranted(new MissionCookingShortenRequest
    {
        CountryId = dish.Mission.CountryId, MissionId = dish.MissionId, CookingNumber = dish.Number, MethodType = (int)method,
    });

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) =>
        IsGranted(new MissionCancelRequest { CountryId = mission.CountryId, MissionId = mission.MissionId, MethodType = (int)method });

    public Task<bool> StartKeyMission(int countryId) => IsGranted(new MissionStartRequest { CountryId = countryId });

    public Task<bool> EndKeyMission(int countryId) => IsGranted(new MissionEndRequest { CountryId = countryId });

    async Task<bool> IsGranted<T>(IEndpoint<T> request) where T : ResponseBase => await asker.Send(request) is not null;
}
