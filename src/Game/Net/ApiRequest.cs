using System.Text;

namespace Game;

/// <summary>
/// One call of the server, from its turn in the queue to the last dialog about it. It runs to its end even when
/// the caller has gone: what the server has done must reach the player state.
/// </summary>
sealed class ApiRequest<TResponse>(ApiRepository repository, Func<TResponse, bool> isWhole) where TResponse : ResponseBase
{
    const int RetryCount = 3;
    const float RetryPause = 0.5f;
    const int StaticMaintenance = 501;
    const string Bearer = "Bearer ";

    static readonly Waits Wait = new(CancellationToken.None);

    readonly ApiErrorHelper errorHelper = new(repository);

    static NetWorkManager Manager => NetWorkManager.Instance;

    /// <summary>Without a body it asks, with one it tells.</summary>
    public async Task<TResponse?> Send(string path, string? body)
    {
        using var cover = LoadingManager.Instance.Cover();
        using var turn = await Manager.Queue.Enter(repository.Owner.Gone);

        // Every attempt sends the same: by the token in the body the server knows that it is still the same call.
        var url = $"{repository.RootUrl}/{path}?date={UtilDateTime.GetUnixTime()}";
        if (await Transfer(url, body) is not { } reply)
        {
            repository.ApiErrorInfo = ErrorInfo.Network;
            return null;
        }
        var (response, error) = Read(reply);
        repository.ApiErrorInfo = error;
        if (!error.IsError()) return response;

        await errorHelper.ShowErrorDialog();
        return response;
    }

    /// <summary>Tries three times, then asks the player; null when the player gives up.</summary>
    async Task<HttpReply?> Transfer(string url, string? body)
    {
        for (var attempt = 1; ; attempt++)
        {
            var reply = await Manager.Transport.Send(new(url)
            {
                Body = body is null ? null : Encoding.UTF8.GetBytes(body),
                Headers = MakeHeaders(),
            });
            if (reply.Outcome is not (HttpOutcome.NoConnection or HttpOutcome.Aborted)) return reply;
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

    (TResponse? Response, ErrorInfo Error) Read(HttpReply reply)
    {
        if (reply.Outcome == HttpOutcome.TimeOut) return (null, ErrorInfo.Unexpected);
        if (reply.Status == StaticMaintenance) return (null, ErrorInfo.Maintenance(Encoding.UTF8.GetString(reply.Body)));
        if (reply.Status >= 400) return (null, ErrorInfo.Network);
        if (reply.Headers.TryGetValue("Authorization", out var token))
            Manager.NetworkInfo.AuthToken = token.Replace(Bearer, "");

        TResponse? response;
        try
        {
            response = Wire.Read<TResponse>(reply.Body);
        }
        catch (WireException e)
        {
            Log.Warning($"{typeof(TResponse).Name}: {e.Message}");
            return (null, ErrorInfo.Network);
        }
        return response is null ? (null, ErrorInfo.Network) : (response, Apply(response));
    }

    /// <summary>Takes over clock and player state, but nothing of a reply that reports an error.</summary>
    ErrorInfo Apply(TResponse response)
    {
        if (response.Common is not { } common) return ErrorInfo.Unexpected;
        if (common.ErrorCode != 0)
            return new(common.ErrorCode, common.ErrorTitle ?? "", common.ErrorMsg ?? "", common.ErrorTransitionId);
        var serverTime = Dates.Read(common.DateTime);
        if (serverTime == default || !isWhole(response)) return ErrorInfo.Unexpected;
        UtilDateTime.SetServerDateDiff(serverTime);
        try
        {
            repository.UpdateUserData(response);
            return ErrorInfo.None;
        }
        catch (Exception e)
        {
            Log.Error($"{typeof(TResponse).Name}: {e}");
            return ErrorInfo.Unexpected;
        }
    }
}
