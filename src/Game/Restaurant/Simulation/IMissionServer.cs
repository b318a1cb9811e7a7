namespace Game;

/// <summary>What the restaurant asks the server for. False is a refusal, of which the player has been told.</summary>
public interface IMissionServer
{
    Task<bool> StartCooking(CookOrder dish);
    Task<bool> FinishCooking(CookOrder dish);

    /// <summary>The dish has been eaten, and the guest pays.</summary>
    Task<bool> EndCooking(CookOrder dish);
    Task<bool> Shorten(CookOrder dish, CookingShortenMethodType method);
    Task<bool> Cancel(RestaurantMissionData mission, MissionCancelMethodType method);
    Task<bool> StartKeyMission(int countryId);

    /// <summary>Expands the restaurant.</summary>
    Task<bool> EndKeyMission(int countryId);
}
