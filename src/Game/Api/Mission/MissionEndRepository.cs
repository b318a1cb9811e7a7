/*
 * Ends the mission of a country; the country id is the only key sent.
 */
namespace Game;

public sealed class MissionEndRepository(INetWork owner)
    : ApiRepository<MissionEndRequest, MissionEndResponse, MissionEndData>(owner)
{
    /// <summary>
    /// Two restaurant codes about expanding are claimed on top of three common ones.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.LackError, ErrorCodeDefine.Restaurant.RestaurantIsCookingAtExpand, ErrorCodeDefine.Restaurant.OtherRestaurantLevelNotEnoughAtExpand];

    public Task<MissionEndResponse?> ApiMissionEnd(int countryId) => Send(new() { CountryId = countryId });
}
