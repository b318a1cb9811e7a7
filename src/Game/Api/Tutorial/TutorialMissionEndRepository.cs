/*
 * Ends the tutorial's mission for a country, through request and response types of its own.
 */
namespace Game;

public sealed class TutorialMissionEndRepository(INetWork owner)
    : ApiRepository<TutorialMissionEndRequest, TutorialMissionEndResponse>(owner)
{
    /// <summary>
    /// The two restaurant codes about expanding are claimed here as in the ordinary mission end.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.LackError, ErrorCodeDefine.Restaurant.RestaurantIsCookingAtExpand, ErrorCodeDefine.Restaurant.OtherRestaurantLevelNotEnoughAtExpand];

    public Task<TutorialMissionEndResponse?> ApiTutorialMissionEnd(int countryId) => Send(new() { CountryId = countryId });
}
