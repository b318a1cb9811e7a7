/*
 * Starts the mission of a country, known by its id alone.
 */
namespace Game;

public sealed class MissionStartRepository(INetWork owner) : ApiRepository<MissionStartRequest, MissionStartResponse>(owner)
{
    /// <summary>
    /// IllegalError is not claimed here, unlike in the mission end call.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.DuplicateError, ErrorCodeDefine.Common.LackError];

    public Task<MissionStartResponse?> ApiMissionStart(int countryId) => Send(new() { CountryId = countryId });
}
