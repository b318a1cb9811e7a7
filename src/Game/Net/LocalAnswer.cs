namespace Game;

/// <summary>Answers a request without the server, or leaves it to the server. A failure has been told to the player and has no reply.</summary>
public delegate Task<(bool IsAnswered, ResponseBase? Reply)> LocalAnswer(ApiRepository repository, RequestBase request);
