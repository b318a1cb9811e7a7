namespace Game;

/// <summary>Answers requests in the server's place, out of the held player state and into it. Neither queue nor clock take part.</summary>
public static class LocalRequest
{
    const float Delay = 1;

    static readonly Waits Wait = new(CancellationToken.None);

    /// <summary>
    /// The <see cref="LocalAnswer"/>. It is worked out and merged in one step after the wait, so that of two at the same time none takes
    /// back what the other has changed.
    /// </summary>
    public static async Task<(ResponseBase? Reply, ErrorInfo? Error)?> GetResponse(RequestBase request)
    {
        if (!LocalAnswers.Knows(request)) return null;
        using (DialogManager.Instance.GuardTaps()) await Wait.Seconds(Delay);

        try
        {
            var turn = new LocalTurn(UserDataCache.Instance.UserData, DatabaseManager.Instance.Current, UtilDateTime.Now, Loop.Random);
            var reply = LocalAnswers.Answer(turn, request);
            UserDataCache.Instance.Merge(reply);
            if (reply.UserData is not null) FileAccessor.Try(LocalUserData.Save);
            return (reply, null);
        }
        catch (Refusal refusal) when (refusal.Code == ErrorCodeDefine.Common.DataNotError)
        {
            return null;
        }
        catch (Refusal refusal)
        {
            return (null, new(refusal.Code, refusal.Title, refusal.Message, refusal.TransitionId));
        }
        catch (Exception failure)
        {
            Log.Error($"{request}: {failure}");
            return (null, ErrorInfo.Unexpected);
        }
    }
}
