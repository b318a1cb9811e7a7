namespace Game;

/// <summary>What all endpoints share: how the last call ended, and errors that an endpoint handles itself.</summary>
public abstract class ApiRepository(INetWork owner)
{
    /// <summary>Null until a call has ended.</summary>
    public ErrorInfo? ApiErrorInfo { get; private protected set; }

    private protected Component Owner { get; } = owner.GetOwner;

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
        return ApiErrorHelper.Tell(error);
    }
}

/// <summary>The older way to ask the server, one class for each endpoint: use <see cref="Requests"/>.</summary>
public abstract class ApiRepository<TRequest, TResponse>(INetWork owner) : ApiRepository(owner)
    where TRequest : RequestBase, IEndpoint<TResponse>
    where TResponse : ResponseBase
{
    /// <summary>The last reply; null when none could be had.</summary>
    public TResponse? Response { get; private set; }

    /// <summary>Sends the request and waits for its end, dialogs included; ends with a cancellation when the owner goes.</summary>
    protected async Task<TResponse?> Send(TRequest request)
    {
        (Response, var error) = await Owner.Wait.For(new ServerCall<TResponse>(request, IsTold).Run(Owner.Gone));
        ApiErrorInfo = error ?? ErrorInfo.None;
        return Response;
    }

    async Task<bool> IsTold(ErrorInfo error)
    {
        ApiErrorInfo = error;
        return error.ErrorCode > 0 && await AppError(error);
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
}
