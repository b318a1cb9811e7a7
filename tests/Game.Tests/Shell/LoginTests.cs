/*
 * Checks which requests a login sends and what it leaves in the preferences. A scripted server
 * notes the requests and answers them, with replies that a test may replace by path. Login opens a
 * screen, starts the login without awaiting it, and lets the driver run until the token or another
 * awaited sign appears. A stored Uuid leads straight to the login; without one an account is
 * created first, which needs a nonce.
 */
using Engine;

public sealed class LoginTests : ShellTest
{
    static IPreferences Preferences => UtilPreferences.Instance;

    [Theory]
    [InlineData(false, false, "nonce/generate user/create user/login")]
    [InlineData(false, true, "user/create user/login")]
    [InlineData(true, false, "user/login")]
    [InlineData(true, true, "user/login")]
    public void Only_what_is_missing_is_asked_for(bool hasUuid, bool hasNonce, string expected)
    {
        if (hasUuid) Preferences.SetString("Uuid", "mine");
        if (hasNonce) Preferences.SetString("Nonce", "old");

        Login();

        Assert.Equal(expected, string.Join(' ', Server.Paths));
        Assert.Equal(hasUuid ? "mine" : "account", Preferences.GetString("Uuid", ""));
        // Creating an account uses the nonce up, so it is gone afterwards. A login with a known
        // Uuid does not touch it, which is why it remains only in the row where both were stored.
        Assert.Equal(hasUuid && hasNonce, Preferences.Has("Nonce"));
        if (hasUuid) return;
        var creation = JsonConverter.FromJson<UserCreateRequest>(Server.Requests.Single(request => request.Path == "user/create").Body);
        // The signature is made from the nonce and the key: the stored nonce if there was one,
        // otherwise the one just fetched.
        Assert.Equal(UserLogin.GenerateSignature(hasNonce ? "old" : "fresh", new('k', 32)), creation.Signature);
    }

    /// <summary>
    /// A request error discards the nonce, so the next attempt fetches a new one. Maintenance says
    /// nothing against the nonce, and it is kept for later.
    /// </summary>
    [Theory]
    [InlineData(ErrorCodeDefine.Common.RequestError, false)]
    [InlineData(ErrorCodeDefine.Common.Maintenance, true)]
    public void A_refused_nonce_is_not_sent_again(int code, bool isKept)
    {
        Preferences.SetString("Nonce", "old");
        Server["user/create"] = () => ScriptedServer.Refusal<UserCreateResponse>(code);

        Login(until: () => Driver.Shows("拒否"));
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");
        Driver.Run(seconds: 1);

        Assert.Equal(isKept, Preferences.Has("Nonce"));
        Assert.False(Preferences.Has("Uuid"));
    }

    /// <summary>The program was closed between the two requests, and its server has a new key.</summary>
    [Fact]
    public void A_nonce_left_from_an_earlier_start_is_replaced_in_silence()
    {
        Preferences.SetString("Nonce", "old");
        var refusals = 1;
        // Refuses the first call only: the counter is 1 then, and 0 or less on later ones. The
        // player sees no message, as the login fetches a new nonce and repeats the creation by
        // itself.
        Server["user/create"] = () => refusals-- > 0
            ? ScriptedServer.Refusal<UserCreateResponse>(ErrorCodeDefine.Common.RequestError)
            : ScriptedServer.Good(new UserCreateResponse { Action = new() { Uuid = "account" } });

        Login();

        Assert.Equal("user/create nonce/generate user/create user/login", string.Join(' ', Server.Paths));
        Assert.Equal("account", Preferences.GetString("Uuid", ""));
    }

    [Fact]
    public void A_lost_account_can_be_begun_anew()
    {
        Preferences.SetString("Uuid", "lost");
        Preferences.SetInt("UserPolicyVersion", 1);
        Server["user/login"] = () => ScriptedServer.Refusal<UserLoginResponse>(ErrorCodeDefine.Common.AuthError, transition: 1);
        Driver.Start("Download");
        Driver.Until(() => Driver.Shows("最初から始める"));
        Driver.Run(seconds: 1);
        Driver.Tap("最初から始める");

        Reach("Splash");
        // Beginning anew forgets the account and also the accepted policy, and the game starts
        // again from its first screen.
        Assert.False(Preferences.Has("Uuid"));
        Assert.False(Preferences.Has("UserPolicyVersion"));
    }

    /// <summary>The catalog that comes after the login is another matter.</summary>
    void Login(Func<bool>? until = null)
    {
        Open("Template");
        UserLogin.ApiUserCreateOrLogin(Scenes.AllOf<TemplateMain>()[0]).Forget();
        // Where the server refuses, the token never comes, so such a test must pass its own
        // condition.
        Driver.Until(until ?? (() => NetWorkManager.Instance.NetworkInfo.AuthToken == "token"));
    }
}
