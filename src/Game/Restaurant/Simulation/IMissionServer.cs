namespace Game;

/// <summary>What the restaurant asks the server for. False is a refusal, of which the player has been told.</summary>
public interface IMissionServer
{
    Task<bool> StartCooking(CookOrder order);
    Task<bool> FinishCooking(CookOrder order);

    /// <summary>The dish has been eaten, and the guest pays.</summary>
    Task<bool> EndCooking(CookOrder order);
    Task<bool> Shorten(CookOrder order, CookingShortenMethodType method);
    Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method);
    Task<bool> StartKeyMission(int countryId);

    /// <summary>Expands the restaurant.</summary>
    Task<bool> EndKeyMission(int countryId);
}
