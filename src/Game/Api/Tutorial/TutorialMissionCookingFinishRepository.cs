/*
 * Sends the tutorial's finish request for one cooking, with request and response types of its own.
 */
namespace Game;

public sealed class TutorialMissionCookingFinishRepository(INetWork owner)
    : ApiRepository<TutorialMissionCookingFinishRequest, TutorialMissionCookingFinishResponse>(owner)
{
    /// <summary>
    /// Keep in step with the ordinary cooking finish, which claims the same two codes.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<TutorialMissionCookingFinishResponse?> ApiTutorialMissionCookingFinish(int countryId, int missionId, int cookingNumber) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber });
}
