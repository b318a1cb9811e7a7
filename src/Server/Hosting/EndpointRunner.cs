using System.Reflection;
using Server.Play;

namespace Server.Hosting;

/// <summary>An endpoint with the method that answers it.</summary>
abstract class EndpointRunner(MethodInfo handler)
{
    static readonly MethodInfo[] Handlers =
    [
        .. from type in typeof(EndpointRunner).Assembly.GetTypes()
           where type.Namespace == "Server.Handlers" && type.IsPublic
           from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static)
           select method,
    ];

    public bool BeforeLogin { get; } = handler.IsDefined(typeof(BeforeLoginAttribute));

    public bool RunsAgain { get; } = handler.IsDefined(typeof(RunsAgainAttribute));

    public bool HasSecretReply { get; } = handler.IsDefined(typeof(SecretReplyAttribute));

    public bool IsAfterTutorial { get; } =
        handler.IsDefined(typeof(AfterTutorialAttribute)) || handler.DeclaringType!.IsDefined(typeof(AfterTutorialAttribute));

    public bool StaysOnScreen { get; } = handler.DeclaringType!.IsDefined(typeof(StayOnScreenAttribute));

    /// <summary>Finds the handler of every endpoint by the request it takes.</summary>
    /// <exception cref="InvalidOperationException">An endpoint has none, or several.</exception>
    public static Dictionary<string, EndpointRunner> FindAll() => Endpoints.All.ToDictionary(
        endpoint => endpoint.Path,
        endpoint =>
        {
            var handlers = Array.FindAll(Handlers, method => method.GetParameters() is [_, var request] && request.ParameterType == endpoint.Request);
            if (handlers is not [var handler]) throw new InvalidOperationException($"{handlers.Length} methods answer {endpoint.Path}");
            var runner = handler.ReturnType == typeof(void)
                ? typeof(PlainRunner<,>).MakeGenericType(endpoint.Request, endpoint.Response)
                : typeof(ActionRunner<,,>).MakeGenericType(endpoint.Request, endpoint.Response, handler.ReturnType);
            return (EndpointRunner)Activator.CreateInstance(runner, handler)!;
        });

    public abstract RequestBase ReadRequest(ReadOnlySpan<byte> json);

    public abstract ResponseBase Run(Session session, RequestBase request);

    public abstract byte[] WriteReply(ResponseBase reply);

    public abstract ResponseBase ReadReply(ReadOnlyMemory<byte> bytes);

    /// <summary>A reply that only tells why nothing has been done.</summary>
    public byte[] WriteRefusal(Refusal refusal, DateTime now)
    {
        var reply = CreateReply();
        reply.Common = new()
        {
            DateTime = Dates.Write(now),
            ErrorCode = refusal.Code,
            ErrorTitle = refusal.Title,
            ErrorMsg = refusal.Message,
            ErrorTransitionId = refusal.TransitionId,
        };
        return WriteReply(reply);
    }

    protected abstract ResponseBase CreateReply();
}

abstract class EndpointRunner<TRequest, TResponse>(MethodInfo handler) : EndpointRunner(handler)
    where TRequest : RequestBase, new()
    where TResponse : ResponseBase, new()
{
    public override RequestBase ReadRequest(ReadOnlySpan<byte> json) =>
        json.IsEmpty ? new TRequest() : JsonConverter.FromJson<TRequest>(json);

    public override byte[] WriteReply(ResponseBase reply) => Wire.Write((TResponse)reply);

    public override ResponseBase ReadReply(ReadOnlyMemory<byte> bytes) => Wire.Read<TResponse>(bytes)!;

    protected override ResponseBase CreateReply() => new TResponse();
}

sealed class PlainRunner<TRequest, TResponse>(MethodInfo handler) : EndpointRunner<TRequest, TResponse>(handler)
    where TRequest : RequestBase, new()
    where TResponse : ResponseBase, new()
{
    readonly Action<Session, TRequest> handle = handler.CreateDelegate<Action<Session, TRequest>>();

    public override ResponseBase Run(Session session, RequestBase request)
    {
        handle(session, (TRequest)request);
        return new TResponse();
    }
}

sealed class ActionRunner<TRequest, TResponse, TAction>(MethodInfo handler) : EndpointRunner<TRequest, TResponse>(handler)
    where TRequest : RequestBase, new()
    where TResponse : ResponseBase<TAction>, new()
    where TAction : class
{
    readonly Func<Session, TRequest, TAction> handle = handler.CreateDelegate<Func<Session, TRequest, TAction>>();

    public override ResponseBase Run(Session session, RequestBase request) =>
        new TResponse { Action = handle(session, (TRequest)request) };
}
