namespace Game;

/// <summary>Answers a request without the server; null leaves it to the server.</summary>
public delegate Task<(ResponseBase? Reply, ErrorInfo? Error)?> LocalAnswer(RequestBase request);
