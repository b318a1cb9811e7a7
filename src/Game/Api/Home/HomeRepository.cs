/*
 * Fetches the home data, passing the isLoginBonus number on unchanged.
 */
namespace Game;

public sealed class HomeRepository(INetWork owner) : ApiRepository<HomeRequest, HomeResponse, HomeData>(owner)
{
    public Task<HomeResponse?> ApiHome(int isLoginBonus) => Send(new() { IsLoginBonus = isLoginBonus });
}
