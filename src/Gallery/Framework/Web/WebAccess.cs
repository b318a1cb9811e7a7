namespace Gallery;

/// <summary>One request, which can be sent, repeated and called off. Its heirs choose address, body and headers.</summary>
public abstract class WebAccess(IAccessLoader? loader = null)
{
    CancellationTokenSource? running;
    bool isLoaderShown;

    /// <summary>The answer is there, or the request was called off. Who repeats it from here gets the next answer too.</summary>
    public event Action<WebAccess>? OnResponse;

    public string Url { get; protected set; } = "";

    /// <summary>Readable while <see cref="OnResponse"/> runs; null for a request that was called off.</summary>
    public HttpReply? Reply { get; private set; }

    /// <summary>How often it has been repeated. There is no limit but the caller's own.</summary>
    public int RetryCount { get; private set; }

    internal bool IsRunning => running is not null;

    public void SendRequest() => AccessManager.SendRequest(this);

    public void RetryRequest() => AccessManager.RetryRequest(this);

    public void CancelRequest() => AccessManager.CancelRequest(this);

    internal async Task Send()
    {
        if (running is not null)
        {
            Log.Info($"リクエスト中の再リクエスト要求です{Url}");
            return;
        }
        using var own = running = new();
        if (!isLoaderShown) loader?.Show();
        isLoaderShown = true;
        var reply = await Platform.Http.Send(CreateWebRequest(Url) with { Progress = share => loader?.UpdateProgress(share) }, own.Token);
        if (running != own) return;
        loader?.UpdateProgress(1);
        Reply = reply;
        Answer();
    }

    internal void PrepareRetry()
    {
        RetryCount++;
        Drop();
    }

    internal void Cancel()
    {
        Drop();
        Answer();
    }

    /// <summary>A GET that may last as long as anything arrives.</summary>
    protected virtual HttpRequest CreateWebRequest(string url) => new(url) { LimitIsIdle = true };

    protected virtual void CallResponse() => OnResponse?.Invoke(this);

    /// <summary>The loader stays while the request is repeated.</summary>
    void Answer()
    {
        var retries = RetryCount;
        try
        {
            CallResponse();
        }
        finally
        {
            if (RetryCount == retries)
            {
                Drop();
                loader?.Hide();
                isLoaderShown = false;
            }
        }
    }

    void Drop()
    {
        running?.Cancel();
        (running, Reply) = (null, null);
    }
}
