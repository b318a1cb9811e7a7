namespace Game;

public sealed class UserCharacterSelectRepository(INetWork owner)
    : ApiRepository<UserCharacterSelectRequest, UserCharacterSelectResponse>(owner)
{
    public Task<UserCharacterSelectResponse?> ApiUserCharacterSelect(int characterId) => Send(new() { CharacterId = characterId });
}
