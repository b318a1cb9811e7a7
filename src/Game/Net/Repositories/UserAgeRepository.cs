namespace Game;

public sealed class UserAgeRepository(INetWork owner) : ApiRepository<UserAgeRequest, UserAgeResponse>(owner)
{
    public Task<UserAgeResponse?> ApiUserAge(int birthYear, int birthMonth) => Send(new() { BirthYear = birthYear, BirthMonth = birthMonth });
}
