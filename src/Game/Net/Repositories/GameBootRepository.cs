namespace Game;

public sealed class GameBootRepository(INetWork owner) : ApiRepository<GameBootRequest, GameBootResponse, GameBootData>(owner)
{
    public Task<GameBootResponse?> ApiGameBoot(string envHost, int platformType) =>
        Send(new() { EnvHost = envHost, PlatformType = platformType });
}
