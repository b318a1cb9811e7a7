namespace Game;

/// <summary>Answers the next request in the server's place; after that the line is as it was.</summary>
sealed class NextReply : IHttp
{
    readonly IHttp line = NetWorkManager.Instance.Transport;
    readonly HttpReply reply;

    NextReply(HttpReply reply) => this.reply = reply;

    /// <summary>The next request finds no server.</summary>
    public static void Lose() => Set(new(HttpOutcome.NoConnection));

    /// <summary>The next request is refused by one of the codes after which the player stays.</summary>
    public static void Refuse() => Set(new(HttpOutcome.Reply, 200)
    {
        Body = Wire.Write(new ResponseBase { Common = new() { ErrorCode = ErrorCodeDefine.Common.IllegalError, ErrorTitle = "デバッグ", ErrorMsg = "ことわられました" } }),
    });

    public Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default)
    {
        NetWorkManager.Instance.Transport = line;
        return Task.FromResult(reply);
    }

    static void Set(HttpReply reply) => NetWorkManager.Instance.Transport = new NextReply(reply);
}
