using Engine;

public sealed class RestoreTests : ShellTest
{
    [Fact]
    public void Pending_purchases_are_credited_once_and_a_refused_one_does_not_stop_the_others()
    {
        Machine.LeavePurchase("refused");
        Machine.LeavePurchase("pack");
        Server["shop/buy_stone"] = () => Server.Requests[^1].Body.Contains("refused")
            ? ScriptedServer.Refusal<ShopStoneBuyResponse>(ErrorCodeDefine.Common.IllegalError)
            : ScriptedServer.Good(new ShopStoneBuyResponse { UserData = new() { SuUserParam = new() { StoneFree = 100 } } });
        Open("Template");
        var restore = new VokPurchaseManager(Scenes.AllOf<TemplateMain>()[0]).CheckRestore();

        foreach (var title in (string[])["購入確認", "拒否", "復元完了"])
        {
            Driver.Until(() => Driver.Shows(title));
            Driver.Run(seconds: 1);
            Driver.Tap("acceptButton");
        }
        Driver.Until(() => restore.IsCompleted);

        Assert.True(restore.Result);
        Assert.Equal(100, UserDataCache.Instance.UserData.SuUserParam!.StoneFree);
        Assert.Equal(["refused"], Machine.Store.Pending.Select(purchase => purchase.ProductId));
    }
}
