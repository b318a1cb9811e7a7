/*
 * Starts one cooking of a mission, picked out by country, mission and cooking number.
 */
namespace Game;

public sealed class MissionCookingStartRepository(INetWork owner)
    : ApiRepository<MissionCookingStartRequest, MissionCookingStartResponse>(owner)
{
    /// <summary>
    /// Claims five common codes, since a start can also be refused as duplicate, excess or lack.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.DuplicateError, ErrorCodeDefine.Common.ExcessError, ErrorCodeDefine.Common.LackError];

    public Task<MissionCookingStartResponse?> ApiMissionCookingStart(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
