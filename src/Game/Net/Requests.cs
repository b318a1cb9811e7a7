namespace Game;

/// <summary>How screens and dialogs ask the server: <c>if (await this.Send(new …Request { … }) is not { } reply) return;</c></summary>
public static class Requests
{
    /// <summary>
    /// The reply, with the player state already merged; null after an error of which the player has been told.
    /// It ends with a cancellation when the asker goes.
    /// </summary>
    public static async Task<TResponse?> Send<TResponse>(this Component asker, IEndpoint<TResponse> request) where TResponse : ResponseBase =>
        (await asker.Try(request)).Reply;

    /// <summary>The reply or the error, for whoever must know which error it was.</summary>
    /// <param name="ownCodes">Refusals of which the asker tells the player itself.</param>
    public static Task<(TResponse? Reply, ErrorInfo? Error)> Try<TResponse>(this Component asker, IEndpoint<TResponse> request, params int[] ownCodes)
        where TResponse : ResponseBase => asker.Wait.For(new ServerCall<TResponse>(request, ownCodes).Run(asker.Gone));
}
