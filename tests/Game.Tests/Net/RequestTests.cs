using Engine;

public sealed class RequestTests : ShellTest
{
    readonly SceneCustomBase screen;

    public RequestTests()
    {
        Open("Template");
        screen = Scenes.AllOf<TemplateMain>()[0];
    }

    static Task<(UserNameResponse? Reply, ErrorInfo? Error)> Rename(string name, Component asker) => asker.Try(new UserNameRequest { Name = name });

    [Fact]
    public void Requests_take_turns_and_one_without_its_owner_is_passed_over()
    {
        var held = new TaskCompletionSource<HttpReply>(TaskCreationOptions.RunContinuationsAsynchronously);
        Server["user/name"] = () => held.Task;
        var gone = new Node("dialog", screen.Node).Add<Owner>();

        var first = Rename("一", screen);
        var second = Rename("二", gone);
        var third = Rename("三", screen);
        Driver.Run(seconds: 1);
        Assert.Single(Server.Requests);

        gone.Node.Destroy();
        Driver.Frames(2);
        Server["user/name"] = () => ScriptedServer.Good(new UserNameResponse());
        held.SetResult(ScriptedServer.Good(new UserNameResponse()).Result);
        Driver.Until(() => third.IsCompleted);

        Assert.NotNull(first.Result.Reply);
        Assert.True(second.IsCanceled);
        Assert.Equal(["一", "三"], Server.Requests.Select(request => JsonConverter.FromJson<UserNameRequest>(request.Body).Name));
    }

    [Fact]
    public void A_request_costs_few_frames_beyond_its_transfer()
    {
        var start = Time.FrameCount;
        var renaming = Rename("一", screen);
        Driver.Until(() => renaming.IsCompleted);

        Assert.InRange(Time.FrameCount - start, 1, 4);
    }

    [Fact]
    public void A_reply_is_merged_although_its_screen_has_gone()
    {
        var held = new TaskCompletionSource<HttpReply>(TaskCreationOptions.RunContinuationsAsynchronously);
        Server["user/name"] = () => held.Task;
        var gone = new Node("dialog", screen.Node).Add<Owner>();
        Rename("一", gone);
        Driver.Run(seconds: 0.2f);
        gone.Node.Destroy();
        Driver.Run(seconds: 0.2f);

        held.SetResult(ScriptedServer.Good(new UserNameResponse { UserData = new() { GcUser = new() { Name = "一" } } }).Result);
        Driver.Until(() => UserDataCache.Instance.UserData.GcUser?.Name == "一");

        var next = Rename("二", screen);
        Driver.Until(() => next.IsCompleted);
    }

    [Fact]
    public void After_three_failures_a_retry_sends_the_same_again()
    {
        Server["user/name"] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        var renaming = Rename("一", screen);
        Driver.Until(() => Driver.Shows("リトライ"));
        Assert.Equal(3, Server.Requests.Count);

        Server["user/name"] = () => ScriptedServer.Good(new UserNameResponse());
        Driver.Run(seconds: 1);
        Driver.Tap("リトライ");
        Driver.Until(() => renaming.IsCompleted);

        Assert.NotNull(renaming.Result.Reply);
        Assert.Single(Server.Requests.Distinct());
    }

    [Fact]
    public void Giving_up_leads_to_the_title()
    {
        Server["user/name"] = () => ScriptedServer.None(HttpOutcome.NoConnection);
        var renaming = Rename("一", screen);
        Driver.Until(() => Driver.Shows("リトライ"));
        Driver.Run(seconds: 1);
        Driver.Key("Escape");

        Reach("Title");
        Assert.Null(renaming.Result.Reply);
        Assert.False(Dialogs.IsShow);
    }

    public static TheoryData<string, Func<Task<HttpReply>>, int, int> BadReplies => new()
    {
        { "time-out", () => ScriptedServer.None(HttpOutcome.TimeOut), -9999, 1 },
        { "maintenance", () => ScriptedServer.Reply("工事中"u8.ToArray(), 501), -1, 1 },
        { "maintenance without a word", () => ScriptedServer.Reply([], 501), -1, 1 },
        { "server failure", () => ScriptedServer.Reply([], 500), -1, 1 },
        { "empty", () => ScriptedServer.Reply([]), -1, 1 },
        { "nil", () => ScriptedServer.Reply([0xC0]), -1, 1 },
        { "damaged", () => ScriptedServer.Reply([0x81, 0xA6, 1]), -1, 1 },
        { "no common block", () => ScriptedServer.Reply(Wire.Write(new UserNameResponse())), -9999, 1 },
        { "refusal", () => ScriptedServer.Refusal<UserNameResponse>(ErrorCodeDefine.Common.DataNotError), 6, 0 },
    };

    [Theory, MemberData(nameof(BadReplies))]
    public void A_bad_reply_ends_in_a_message_with_a_way_on(string reply, Func<Task<HttpReply>> answer, int code, int transition)
    {
        var clock = UtilDateTime.ServerDateDiff += TimeSpan.FromHours(2);
        Server["user/name"] = answer;
        var renaming = Rename("一", screen);
        Driver.Until(() => Driver.Shows("acceptButton"));
        Driver.Run(seconds: 1);

        Assert.Equal(clock, UtilDateTime.ServerDateDiff);
        Assert.Single(Server.Requests, request => reply != "" && request.Path == "user/name");
        Driver.Tap("acceptButton");
        Driver.Until(() => renaming.IsCompleted);
        var error = renaming.Result.Error!;
        Assert.Equal((code, transition), (error.ErrorCode, error.ErrorTransitionId));
        Assert.NotEmpty(error.ErrorMsg);
        if (transition == 0) Driver.Until(() => !Dialogs.IsShow);
        else Reach("Splash");
    }

    /// <summary>What the server has done once must not be paid for twice.</summary>
    [Fact]
    public void A_reply_counts_although_it_lacks_what_nobody_reads_and_not_when_it_cannot_be_merged()
    {
        UserData medals = new() { SuToken = [new() { TokenId = 1, Quantity = 3 }] };
        Server["exchange/to_product"] = () => ScriptedServer.Good(new ExchangeToProductResponse { UserData = medals });
        var exchange = screen.Send(new ExchangeToProductRequest());
        Driver.Until(() => exchange.IsCompleted);
        Assert.NotNull(exchange.Result);
        Assert.Equal(3, UserDataCache.Instance.UserData.SuToken![0].Quantity);

        UserDataCache.Instance.UserData.SuToken = [null!];
        Server["user/name"] = () => ScriptedServer.Good(new UserNameResponse { UserData = medals });
        var renaming = screen.Send(new UserNameRequest());
        Driver.Until(() => Driver.Shows(ErrorDefine.ErrorDefineMessage));
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");
        Driver.Until(() => renaming.IsCompleted);
        Assert.Null(renaming.Result);
    }

    [Theory]
    [InlineData(ErrorCodeDefine.Common.ApplicationVersion, "とじる")]
    [InlineData(ErrorCodeDefine.Common.AssetVersion, "OK")]
    [InlineData(ErrorCodeDefine.Common.Maintenance, "OK")]
    public void What_concerns_the_whole_program_starts_it_anew(int code, string button)
    {
        Server["user/name"] = () => ScriptedServer.Refusal<UserNameResponse>(code);
        Rename("一", screen);
        Driver.Until(() => Driver.Shows(button));
        Driver.Run(seconds: 1);
        Driver.Tap(button);

        Reach("Splash");
    }

    [Fact]
    public void Boot_takes_over_real_hosts_only_and_follows_five_redirects()
    {
        var info = NetWorkManager.Instance.NetworkInfo;
        info.SetHostUrl("", "file:///etc");
        Assert.Equal((ScriptedServer.Address, ScriptedServer.Address), (info.ConnectionHost, info.ResourceHost));

        Server["game/boot"] = () => ScriptedServer.Good(new GameBootResponse { Action = new() { IsRedirect = 1 } });
        var boot = UserLogin.ApiGameBoot(screen);
        Driver.Until(() => Driver.Shows(ErrorDefine.ErrorDefineMessage));
        Assert.Equal(6, Server.Requests.Count);
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");
        Driver.Until(() => boot.IsCompleted);
    }

    sealed class Owner : Component;
}
