/*
 * Starts a cooking in the tutorial, keyed by country, mission and cooking number like the ordinary
 * start.
 */
namespace Game;

public sealed class TutorialMissionCookingStartRepository(INetWork owner)
    : ApiRepository<TutorialMissionCookingStartRequest, TutorialMissionCookingStartResponse>(owner)
{
    /// <summary>
    /// Claims the ordinary start's five codes, so a refusal as duplicate, excess or lack is claimed
    /// here too.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.DuplicateError, ErrorCodeDefine.Common.ExcessError, ErrorCodeDefine.Common.LackError];

    public Task<TutorialMissionCookingStartResponse?> ApiTutorialMissionCookingStart(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
