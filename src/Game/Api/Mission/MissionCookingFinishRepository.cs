/*
 * Sends the finish request for one cooking, a call of its own beside the cooking end request.
 */
namespace Game;

public sealed class MissionCookingFinishRepository(INetWork owner)
    : ApiRepository<MissionCookingFinishRequest, MissionCookingFinishResponse>(owner)
{
    /// <summary>
    /// Only the illegal and missing-data codes are claimed for this call.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<MissionCookingFinishResponse?> ApiMissionCookingFinish(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
