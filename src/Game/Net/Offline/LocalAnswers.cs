namespace Game;

/// <summary>
/// What needs no server, by the type of the request. Play follows the server's own rules; only what other players have done is
/// made up. An account is never made up: no server would know it.
/// </summary>
static class LocalAnswers
{
    const int ItemError = 10010;

    static readonly Dictionary<Type, Func<ITurn, RequestBase, ResponseBase>> Answers = new(
    [
        Tell((ITurn _, GameBootRequest _) => new GameBootResponse { Action = new() { PrivacyPolicyVersion = 1, UserPolicyDetailVersion = 1 } }),
        Tell((ITurn turn, UserLoginRequest _) => new UserLoginResponse
        {
            Action = new()
            {
                Token = Connection.AuthToken, AssetVersion = AppManager.Instance.AssetVersion, TutorialStep = turn.State.SuUserParam!.TutorialStep,
                DisplayUserId = Preferences.GetString(PreferencesDefine.DISPLAY_USER_ID, ""),
            },
        }),
        Do<UserNameRequest, UserNameResponse>((turn, request) => turn.State.GcUser!.Name = request.Name),
        Do<UserCharacterSelectRequest, UserCharacterSelectResponse>((turn, request) => turn.ChoosePartner(request.CharacterId)),
        Tell((ITurn _, HomeRequest _) => new HomeResponse { Action = new() }),
        Tell((ITurn _, StarListRequest _) => new StarListResponse { Action = new() }),
        Tell((ITurn _, StarReceiveRequest _) => new StarReceiveResponse { Action = new() { Star = 3 } }),
        Tell((ITurn _, StoryListRequest _) => new StoryListResponse { Action = new() }),
        Tell((ITurn _, FriendListRequest _) => new FriendListResponse { Action = LocalSamples.Friends }),
        Tell((ITurn _, ShopStoneListRequest _) => new ShopStoneListResponse { Action = LocalSamples.Products }),

        Tell((ITurn turn, PuzzleStageSelectRequest request) => new PuzzleStageSelectResponse
        {
            Action = new() { SuStage = Array.FindAll(turn.State.SuStage ?? [], stage => stage.CountryId == request.CountryId) },
        }),
        Tell((ITurn _, PuzzleStageRankingRequest _) => new PuzzleStageRankingResponse { Action = new() { RankingUsers = LocalSamples.Ranking } }),
        Do<PuzzleGameStartRequest, PuzzleGameStartResponse>(BeginStage),
        Do<PuzzleGameContinueRequest, PuzzleGameContinueResponse>((turn, request) => turn.PayContinue(request.Type)),
        Do<PuzzleGameItemRequest, PuzzleGameItemResponse>(UseItem),
        Tell((ITurn turn, PuzzleGameEndRequest request) => new PuzzleGameEndResponse { Action = EndStage(turn, request) }),

        Do<MissionStartRequest, MissionStartResponse>((turn, request) => OrderSteps.BeginSpecial(turn, request.CountryId)),
        Tell((ITurn turn, MissionEndRequest request) => new MissionEndResponse
        {
            Action = new() { OpenCountryIds = OrderSteps.EndSpecial(turn, request.CountryId).OpenedCountries },
        }),
        Do<MissionCancelRequest, MissionCancelResponse>((turn, request) =>
            OrderSteps.Cancel(turn, request.CountryId, request.MissionId, request.MethodType)),
        Do<MissionCookingStartRequest, MissionCookingStartResponse>((turn, request) =>
            OrderSteps.BeginDish(turn, request.CountryId, request.MissionId, request.CookingNumber, cooked: [])),
        Do<MissionCookingShortenRequest, MissionCookingShortenResponse>((turn, request) =>
            OrderSteps.ShortenDish(turn, request.CountryId, request.MissionId, request.CookingNumber, request.MethodType)),
        Do<MissionCookingFinishRequest, MissionCookingFinishResponse>((turn, request) =>
            OrderSteps.FinishDish(turn, request.CountryId, request.MissionId, request.CookingNumber)),
        Do<MissionCookingEndRequest, MissionCookingEndResponse>(EndDish),
    ]);

    static NetworkInfo Connection => NetWorkManager.Instance.NetworkInfo;
    static IPreferences Preferences => UtilPreferences.Instance;

    public static bool Knows(RequestBase request) => Answers.ContainsKey(request.GetType());

    /// <summary>The reply, with all that the turn has changed.</summary>
    /// <exception cref="Refusal">The rules forbid it.</exception>
    public static ResponseBase Answer(LocalTurn turn, RequestBase request)
    {
        var reply = Answers[request.GetType()](turn, request);
        reply.UserData = turn.Changes;
        return reply;
    }

    static KeyValuePair<Type, Func<ITurn, RequestBase, ResponseBase>> Tell<TRequest, TResponse>(Func<ITurn, TRequest, TResponse> answer)
        where TRequest : RequestBase, IEndpoint<TResponse>
        where TResponse : ResponseBase =>
        new(typeof(TRequest), (turn, request) => answer(turn, (TRequest)request));

    static KeyValuePair<Type, Func<ITurn, RequestBase, ResponseBase>> Do<TRequest, TResponse>(Action<ITurn, TRequest> step)
        where TRequest : RequestBase, IEndpoint<TResponse>
        where TResponse : ResponseBase, new() =>
        Tell((ITurn turn, TRequest request) =>
        {
            step(turn, request);
            return new TResponse();
        });

    static void BeginStage(ITurn turn, PuzzleGameStartRequest request)
    {
        turn.RequireOpen(request.StageId);
        turn.TakeHeart();
        Preferences.SetInt(PreferencesDefine.PLAY_STAGE_ID, request.StageId);
    }

    static void UseItem(ITurn turn, PuzzleGameItemRequest request)
    {
        if (!turn.TryTakeItem(request.ItemId)) throw new Refusal(ItemError, "パズルアイテムエラー", "指定のアイテムを所持していません", Refusal.ToSplash);
    }

    static PuzzleGameEndData EndStage(ITurn turn, PuzzleGameEndRequest request)
    {
        var stageId = Preferences.GetInt(PreferencesDefine.PLAY_STAGE_ID, 0);
        var isFirst = request.IsClear.ToBool() && !turn.IsCleared(stageId);
        if (request.IsClear.ToBool())
        {
            var result = StageScores.Read(request);
            foreach (var reward in turn.ClearStage(stageId, result, request.IsComboFeverFinish.ToBool()))
                turn.Give((ObjectType)reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity);
        }
        return new PuzzleGameEndData { IsFirstClear = isFirst.ToInt() }.Showing(turn.StageOf(stageId));
    }

    static void EndDish(ITurn turn, MissionCookingEndRequest request)
    {
        foreach (var payment in OrderSteps.EndDish(turn, request.CountryId, request.MissionId, request.CookingNumber))
            turn.Give(ObjectType.Fund, request.CountryId, payment);
    }

    /// <summary>What does not fit is lost: the present box is the server's.</summary>
    static void Give(this ITurn turn, ObjectType type, long id, long quantity)
    {
        if (Math.Min(quantity, turn.RoomFor(type, id)) is > 0 and var fitting) turn.Add(type, id, (int)fitting);
    }
}
