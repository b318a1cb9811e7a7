using Apis.Game;

namespace Networks;

public sealed class GameBootRepository(INetWork owner) : ApiRepository<GameBootRequest, GameBootResponse>(owner)
{
    public GameBootData? Action => Response?.Action;

    public Task<GameBootResponse?> ApiGameBoot(string envHost, int platformType) =>
        Send(new() { EnvHost = envHost, PlatformType = platformType });

    protected override bool IsWhole(GameBootResponse response) => response.Action is not null;
}
