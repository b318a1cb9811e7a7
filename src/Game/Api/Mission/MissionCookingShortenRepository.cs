/*
 * Asks to shorten one cooking; methodType travels beside the three numbers that pick the cooking
 * out.
 */
namespace Game;

public sealed class MissionCookingShortenRepository(INetWork owner)
    : ApiRepository<MissionCookingShortenRequest, MissionCookingShortenResponse>(owner)
{
    /// <summary>
    /// Lack and excess are not claimed here, whatever the methodType.
    /// </summary>
    protected override int[] ClaimedCodes => [ErrorCodeDefine.Common.IllegalError, ErrorCodeDefine.Common.DataNotError];

    public Task<MissionCookingShortenResponse?> ApiMissionCookingShorten(int countryId, int missionId, int cookingNumber, int methodType) => Send(new() { CountryId = countryId, MissionId = missionId, CookingNumber = cookingNumber, MethodType = methodType });
}
