using Engine;

/// <summary>Answers requests as a test says; without a word it is a server at which everything goes well.</summary>
sealed class ScriptedServer : IHttp
{
    public const string Address = "http://server.test";

    readonly Dictionary<string, Func<Task<HttpReply>>> answers = new()
    {
        ["game/boot"] = () => Good(new GameBootResponse { Action = new() { UserPolicyDetailVersion = 1, PrivacyPolicyVersion = 1 } }),
        ["nonce/generate"] = () => Good(new NonceGenerateResponse { Action = new() { Nonce = "fresh" } }),
        ["user/create"] = () => Good(new UserCreateResponse { Action = new() { Uuid = "account", DisplayUserId = "123" } }),
        ["user/login"] = () => Good(new UserLoginResponse { Action = new() { Token = "token", AssetVersion = 1 } }),
        ["home/first"] = () => Good(new HomeFirstResponse { Action = new(), UserData = new() { SuUserParam = new() { TutorialStep = 9999 } } }),
        ["shop/stone_list"] = () => Good(new ShopStoneListResponse { Action = new() { ShopStoneList = [new() { PaymentId = "pack" }] } }),
        ["shop/buy_stone"] = () => Good(new ShopStoneBuyResponse()),
        ["user/name"] = () => Good(new UserNameResponse()),
    };

    /// <summary>Path and body of each request, in order.</summary>
    public List<(string Path, string Url, string Body)> Requests { get; } = [];

    public IEnumerable<string> Paths => Requests.Select(request => request.Path);

    public Func<Task<HttpReply>> this[string path] { set => answers[path] = value; }

    /// <summary>Replies are there before the asker can look away, as on a machine that is busy elsewhere.</summary>
    public bool IsPrompt { get; set; }

    public static Task<HttpReply> Good<T>(T response) where T : ResponseBase
    {
        response.Common ??= new() { DateTime = "2026-04-01 09:00:00" };
        return Reply(Wire.Write(response));
    }

    public static Task<HttpReply> Refusal<T>(int code, int transition = 0) where T : ResponseBase, new() =>
        Good(new T { Common = new() { DateTime = "2026-04-01 09:00:00", ErrorCode = code, ErrorTitle = "拒否", ErrorMsg = "できません", ErrorTransitionId = transition } });

    public static Task<HttpReply> Reply(byte[] body, int status = 200) => Task.FromResult(new HttpReply(HttpOutcome.Reply, status) { Body = body });

    public static Task<HttpReply> None(HttpOutcome outcome) => Task.FromResult(new HttpReply(outcome));

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default)
    {
        var path = request.Url[(Address.Length + 1)..request.Url.IndexOf('?')];
        Requests.Add((path, request.Url, request.Body is null ? "" : System.Text.Encoding.UTF8.GetString(request.Body)));
        if (!IsPrompt) await new Waits(abort).Frame();
        return await answers[path]();
    }
}
