namespace Game;

/// <summary>What all endpoints share: how the last call ended, and errors that an endpoint handles itself.</summary>
public abstract class ApiRepository(INetWork owner)
{
    /// <summary>Null until a call has ended.</summary>
    public ErrorInfo? ApiErrorInfo { get; internal set; }

    internal Component Owner { get; } = owner.GetOwner;

    /// <summary>A repository keeps sending to the host that was right when it was made.</summary>
    internal string RootUrl { get; } = NetWorkManager.Instance.NetworkInfo.ConnectionHost;

    public bool IsError() => ApiErrorInfo is { } error && error.IsError();

    /// <summary>The server's refusals after which the player reads its message and stays on the screen.</summary>
    protected virtual int[] ClaimedCodes => [];

    /// <summary>True: this endpoint has dealt with the server's refusal itself, and no general message follows.</summary>
    protected internal virtual async Task<bool> AppError(ErrorInfo errorInfo)
    {
        if (!ClaimedCodes.Contains(errorInfo.ErrorCode)) return false;
        await DialogManager.Instance.ShowCommonDialog(errorInfo.ErrorTitle, errorInfo.ErrorMsg, layer: DialogType.Error);
        return true;
    }

    /// <summary>Turns a reply that cannot be used into an error, with its message.</summary>
    internal Task Fail(ErrorInfo error)
    {
        ApiErrorInfo = error;
        return new ApiErrorHelper(this).ShowErrorDialog();
    }

    internal abstract void UpdateUserData(ResponseBase response);
}

/// <summary>
/// The base of an endpoint's repository, which is one line for each call:
/// <c>Send(new() { … })</c>. Ask <see cref="ApiRepository.IsError"/> before using the reply.
/// </summary>
public abstract class ApiRepository<TRequest, TResponse>(INetWork owner) : ApiRepository(owner)
    where TRequest : RequestBase, IEndpoint<TResponse>
    where TResponse : ResponseBase
{
    /// <summary>The last reply; null when none could be had.</summary>
    public TResponse? Response { get; private set; }

    protected virtual bool IsPost => true;

    /// <summary>The reply holds the whole player state, not only what has changed.</summary>
    protected virtual bool ReplacesUserData => false;

    /// <summary>Sends the request and waits for its end, dialogs included; ends with a cancellation when the owner goes.</summary>
    protected async Task<TResponse?> Send(TRequest request)
    {
        var app = AppManager.Instance;
        request.SetRequestCommonInfo(app.AppVersion, app.AssetVersion);
        return Response = await Owner.Wait.For(Ask(request));
    }

    /// <summary>Whether a good reply has all that the caller needs; one that lacks it counts as an error.</summary>
    protected virtual bool IsWhole(TResponse response) => !ReplacesUserData || response.UserData is not null;

    async Task<TResponse?> Ask(TRequest request)
    {
        if (NetWorkManager.Instance.LocalRequest is { } local && await local(this, request) is (true, var reply)) return (TResponse?)reply;
        var body = IsPost ? JsonConverter.ToJson(request) : null;
        return await new ApiRequest<TResponse>(this, IsWhole).Send(TRequest.ApiPath, body);
    }

    internal override void UpdateUserData(ResponseBase response)
    {
        var held = UserDataCache.Instance.UserData;
        if (ReplacesUserData) held.OverwriteFrom(response.UserData!);
        else held.UpdateIncremental(response.UserData, UtilDateTime.Now);
        if (response.UserData?.SuUserParam is not null) NotificationManager.Instance.AddStamina();
    }
}

/// <summary>The base for an endpoint whose reply has a result of its own.</summary>
public abstract class ApiRepository<TRequest, TResponse, TAction>(INetWork owner) : ApiRepository<TRequest, TResponse>(owner)
    where TRequest : RequestBase, IEndpoint<TResponse>
    where TResponse : ResponseBase<TAction>
    where TAction : class
{
    /// <summary>The result, which every call without error has.</summary>
    public TAction Action => Response?.Action!;

    protected override bool IsWhole(TResponse response) => base.IsWhole(response) && response.Action is not null;
}
