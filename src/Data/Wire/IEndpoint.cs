namespace Data;

/// <summary>Marks a request record as an endpoint: its type leads to the path and to the reply.</summary>
public interface IEndpoint<TResponse> where TResponse : ResponseBase
{
    static abstract string ApiPath { get; }

    /// <summary>Without a body it asks, with one it tells.</summary>
    bool IsPost => true;
}
