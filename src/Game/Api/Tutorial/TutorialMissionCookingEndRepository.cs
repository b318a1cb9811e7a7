/*
 * Reports the end of a tutorial cooking with the same three keys as the ordinary mission call.
 */
namespace Game;

public sealed class TutorialMissionCookingEndRepository(INetWork owner)
    : ApiRepository<TutorialMissionCookingEndRequest, TutorialMissionCookingEndResponse>(owner)
{
    /// <summary>
    /// Claims the same two codes as the ordinary cooking end.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<TutorialMissionCookingEndResponse?> ApiTutorialMissionCookingEnd(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
