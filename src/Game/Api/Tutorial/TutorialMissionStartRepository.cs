/*
 * Starts the tutorial's mission for a country, known by its id alone.
 */
namespace Game;

public sealed class TutorialMissionStartRepository(INetWork owner)
    : ApiRepository<TutorialMissionStartRequest, TutorialMissionStartResponse>(owner)
{
    /// <summary>
    /// IllegalError is left out, just as in the ordinary mission start.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.DuplicateError, ErrorCodeDefine.Common.LackError];

    public Task<TutorialMissionStartResponse?> ApiTutorialMissionStart(int countryId) => Send(new() { CountryId = countryId });
}
