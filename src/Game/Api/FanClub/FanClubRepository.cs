namespace Game;

public sealed class FanClubRepository(INetWork owner) : ApiRepository<FanClubRequest, FanClubResponse, FanClubData>(owner)
{
    public Task<FanClubResponse?> ApiFanClub() => Send(new());
}
