namespace Game;

/// <summary>Sends the restaurant's requests.</summary>
public sealed class MissionServer(Component asker) : IMissionServer
{
    public Task<bool> StartCooking(CookOrder order) =>
        IsGranted(new MissionCookingStartRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number });

    /// <summary>Refused, too, when the game's clock is ahead. A refusal leaves that as it is, the next good reply puts it right.</summary>
    public async Task<bool> FinishCooking(CookOrder order)
    {
        if (await IsGranted(new MissionCookingFinishRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number })) return true;
        await asker.Send(new UserHomeRequest());
        return false;
    }

    public Task<bool> EndCooking(CookOrder order) =>
        IsGranted(new MissionCookingEndRequest { CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number });

    public Task<bool> Shorten(CookOrder order, CookingShortenMethodType method) => IsGranted(new MissionCookingShortenRequest
    {
        CountryId = order.Mission.CountryId, MissionId = order.MissionId, CookingNumber = order.Number, MethodType = (int)method,
    });

    public Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method) =>
        IsGranted(new MissionCancelRequest { CountryId = mission.CountryId, MissionId = mission.MissionId, MethodType = (int)method });

    public Task<bool> StartKeyMission(int countryId) => IsGranted(new MissionStartRequest { CountryId = countryId });

    public Task<bool> EndKeyMission(int countryId) => IsGranted(new MissionEndRequest { CountryId = countryId });

    async Task<bool> IsGranted<T>(IEndpoint<T> request) where T : ResponseBase => await asker.Send(request) is not null;
}
