/*
 * Cancels a mission of one country, with methodType saying in which way, and returns the nullable
 * reply.
 */
namespace Game;

public sealed class MissionCancelRepository(INetWork owner) : ApiRepository<MissionCancelRequest, MissionCancelResponse>(owner)
{
    /// <summary>
    /// Excess is claimed here besides the illegal and missing-data codes.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError, ErrorCodeDefine.Common.ExcessError];

    public Task<MissionCancelResponse?> ApiMissionCancel(int countryId, int missionId, int methodType) => Send(new() { CountryId = countryId, MissionId = missionId, MethodType = methodType });
}
