using System.Diagnostics;
using System.Text;

namespace Game;

/// <summary>
/// One call of the server, from its turn in the queue to the last dialog about it. It runs to its end even when
/// the asker has gone: what the server has done must reach the player state.
/// </summary>
/// <param name="ownCodes">Refusals of which the asker tells the player itself.</param>
sealed class ServerCall<TResponse>(IEndpoint<TResponse> endpoint, int[] ownCodes) where TResponse : ResponseBase
{
    const int RetryCount = 3;
    const float RetryPause = 0.5f;
    const int StaticMaintenance = 501;
    const string Bearer = "Bearer ";

    static readonly Waits Wait = new(CancellationToken.None);

    static NetWorkManager Manager => NetWorkManager.Instance;

    public async Task<(TResponse? Reply, ErrorInfo? Error)> Run(CancellationToken gone)
    {
        var request = (RequestBase)endpoint;
        request.SetRequestCommonInfo(AppManager.Instance.AppVersion, AppManager.Instance.AssetVersion);

        if (Manager.LocalRequest is { } local && await local(request) is { } answer) return await Tell((TResponse?)answer.Reply, answer.Error);

        // Every attempt sends the same: by the token in the body the server knows that it is still the same call.
        var body = endpoint.IsPost ? Encoding.UTF8.GetBytes(JsonConverter.ToJson(request)) : null;
        var path = Endpoints.PathOf(request);
        var address = $"{Manager.NetworkInfo.ConnectionHost}/{path}";

        using var cover = LoadingManager.Instance.Cover();
        using var turn = await Manager.Queue.Enter(gone);
        var sent = Stopwatch.GetTimestamp();
        if (await Transfer($"{address}?date={UtilDateTime.GetUnixTime()}", body) is not { } reply) return (null, ErrorInfo.Network);
        var (response, error) = Read(reply);
        UtilDebug.LogGreen($"{path}: {reply.Status}, code {error?.ErrorCode ?? 0}, {Stopwatch.GetElapsedTime(sent).TotalMilliseconds:0} ms");
        return await Tell(response, error);
    }

    async Task<(TResponse? Reply, ErrorInfo? Error)> Tell(TResponse? reply, ErrorInfo? error)
    {
        if (error is null) return (reply, null);
        SceneCustomBase.ResetChangingSceneFlag();
        if (!ownCodes.Contains(error.ErrorCode)) await ApiErrorHelper.Tell(error);
        return (null, error);
    }

    /// <summary>Tries three times, then asks the player; null when the player gives up.</summary>
    static async Task<HttpReply?> Transfer(string url, byte[]? body)
    {
        for (var attempt = 1; ; attempt++)
        {
            var reply = await Manager.Transport.Send(new(url) { Body = body, Headers = MakeHeaders() });
            if (reply.Outcome != HttpOutcome.NoConnection) return reply;
            UtilDebug.LogOrange($"{url}: {reply.Outcome}");
            if (attempt % RetryCount != 0) await Wait.Seconds(RetryPause);
            else if (!await ApiErrorHelper.ShowRetryDialog()) return null;
        }
    }

    static Dictionary<string, string> MakeHeaders()
    {
        var headers = new Dictionary<string, string>
        {
            ["Content-Type"] = "application/json",
            ["X-APP-VERSION"] = Platform.Device.Version,
            ["X-OS-TYPE"] = AppManager.Instance.OsVersion,
            ["Accept"] = "application/json",
            ["X-CONTENT-ENCODING"] = "identify",
            ["X-CONTENT-MSGPACK"] = "true",
        };
        if (Manager.NetworkInfo.AuthToken is { Length: > 0 } token) headers["Authorization"] = Bearer + token;
        return headers;
    }

    static (TResponse? Reply, ErrorInfo? Error) Read(HttpReply reply)
    {
        if (reply.Outcome == HttpOutcome.TimeOut) return (null, ErrorInfo.Unexpected);
        if (reply.Status == StaticMaintenance) return (null, ErrorInfo.Maintenance(Encoding.UTF8.GetString(reply.Body)));
        if (reply.Status >= 400) return (null, ErrorInfo.Network);
        if (reply.Headers.TryGetValue("Authorization", out var token))
            Manager.NetworkInfo.AuthToken = token.Replace(Bearer, "");

        try
        {
            return Wire.Read<TResponse>(reply.Body) is { } response ? (response, Apply(response)) : (null, ErrorInfo.Network);
        }
        catch (WireException e)
        {
            Log.Warning($"{typeof(TResponse).Name}: {e.Message}");
            return (null, ErrorInfo.Network);
        }
    }

    /// <summary>Takes over clock and player state, but nothing of a reply that reports an error.</summary>
    static ErrorInfo? Apply(TResponse response)
    {
        if (response.Common is not { } common) return ErrorInfo.Unexpected;
        if (common.ErrorCode != 0)
            return new(common.ErrorCode, common.ErrorTitle ?? "", common.ErrorMsg ?? "", common.ErrorTransitionId);
        var serverTime = Dates.Read(common.DateTime);
        if (serverTime == default || !response.IsWhole()) return ErrorInfo.Unexpected;
        UtilDateTime.SetServerDateDiff(serverTime);
        try
        {
            UserDataCache.Instance.Merge(response);
            return null;
        }
        catch (Exception e)
        {
            Log.Error($"{typeof(TResponse).Name}: {e}");
            return ErrorInfo.Unexpected;
        }
    }
}
