using System.Collections.Frozen;
using System.Reflection;

namespace Data;

/// <summary>An endpoint as declared by its request record.</summary>
public sealed record EndpointInfo(string Path, Type Request, Type Response);

/// <summary>Every endpoint the game server answers.</summary>
public static class Endpoints
{
    public static IReadOnlyList<EndpointInfo> All { get; } =
    [
        .. from request in typeof(Endpoints).Assembly.GetTypes()
           from contract in request.GetInterfaces()
           where contract.IsGenericType && contract.GetGenericTypeDefinition() == typeof(IEndpoint<>)
           let path = (string)request.GetProperty("ApiPath", BindingFlags.Public | BindingFlags.Static)!.GetValue(null)!
           orderby path
           select new EndpointInfo(path, request, contract.GenericTypeArguments[0]),
    ];

    static readonly FrozenDictionary<Type, string> Paths = All.ToFrozenDictionary(endpoint => endpoint.Request, endpoint => endpoint.Path);

    public static string PathOf(RequestBase request) => Paths[request.GetType()];
}
