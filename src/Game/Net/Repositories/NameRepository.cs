namespace Game;

/// <summary>Stores a name. One with a word that is not allowed is refused without a message: whoever has asked for it tells so.</summary>
public abstract class NameRepository<TRequest, TResponse>(INetWork owner) : ApiRepository<TRequest, TResponse>(owner), INameRepository
    where TRequest : RequestBase, IEndpoint<TResponse>
    where TResponse : ResponseBase
{
    public bool IsRefusedWord => ApiErrorInfo?.ErrorCode == ErrorCodeDefine.User.RegistrationFailure;

    protected internal override Task<bool> AppError(ErrorInfo errorInfo) => Task.FromResult(IsRefusedWord);
}
