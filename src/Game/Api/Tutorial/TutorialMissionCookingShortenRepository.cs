/*
 * Asks to shorten a cooking in the tutorial, passing methodType on beside country, mission and
 * cooking number.
 */
namespace Game;

public sealed class TutorialMissionCookingShortenRepository(INetWork owner)
    : ApiRepository<TutorialMissionCookingShortenRequest, TutorialMissionCookingShortenResponse>(owner)
{
    /// <summary>
    /// The same two codes are claimed as for shortening outside the tutorial.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<TutorialMissionCookingShortenResponse?> ApiTutorialMissionCookingShorten(int countryId, int missionId, int cookingNumber, int methodType) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber, MethodType = methodType });
}
