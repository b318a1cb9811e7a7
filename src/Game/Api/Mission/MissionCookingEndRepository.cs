/*
 * Reports the end of one cooking, picked out by country, mission and cooking number together.
 */
namespace Game;

public sealed class MissionCookingEndRepository(INetWork owner)
    : ApiRepository<MissionCookingEndRequest, MissionCookingEndResponse>(owner)
{
    /// <summary>
    /// Claims two common codes only; duplicate, excess and lack stay unclaimed.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<MissionCookingEndResponse?> ApiMissionCookingEnd(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
