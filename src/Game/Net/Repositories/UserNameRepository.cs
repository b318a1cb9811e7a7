namespace Game;

public sealed class UserNameRepository(INetWork owner) : NameRepository<UserNameRequest, UserNameResponse>(owner)
{
    public Task<UserNameResponse?> ApiUserName(string name) => Send(new() { Name = name });
}
