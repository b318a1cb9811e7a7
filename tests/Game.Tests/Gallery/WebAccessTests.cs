/*
 * Checks web accesses, the choice of a debug server and canned API replies. The class plays two
 * parts itself: as IHttp it answers requests with the queued outcomes, and as IAccessLoader it
 * records when the loading display is shown and hidden. The event list therefore holds the display
 * calls and the answers in their true order. The constructor connects the line, starts the gallery
 * and adds the AccessManager that tracks running accesses.
 */
using Engine;
using Gallery;

/// <summary>Requests of the framework: repeated, called off, answered without a server.</summary>
public sealed class WebAccessTests : IHttp, IAccessLoader, IDisposable
{
    readonly TestMachine machine = new();
    readonly Driver driver;
    readonly Queue<HttpOutcome> outcomes = [];
    readonly List<string> events = [];

    public WebAccessTests()
    {
        machine.Line = this;
        driver = new(machine, typeof(WebAccess).Assembly);
        driver.Start("Gallery");
        new Node("accesses").Add<AccessManager>();
    }

    public void Dispose() => driver.Dispose();

    [Fact]
    public void An_access_repeated_by_its_own_handler_stays_known_until_its_last_answer()
    {
        outcomes.Enqueue(HttpOutcome.NoConnection);
        outcomes.Enqueue(HttpOutcome.Reply);
        var access = new Access(this);
        // The handler repeats the access from within its own response, once only, as RetryCount is
        // 1 at the second answer.
        access.OnResponse += _ =>
        {
            events.Add($"{access.Reply!.Outcome} {access.RetryCount}");
            if (access.RetryCount == 0) access.RetryRequest();
        };

        access.SendRequest();
        // A second call while the first is running must not send again; it would take the other
        // outcome from the queue.
        access.SendRequest();
        // Two events are "show" and the failed answer, so the repeat is under way here and the
        // access must still be known as running.
        driver.Until(() => events.Count == 2);
        Assert.True(AccessManager.IsRequesting);
        driver.Frames(3);

        // The display stays up across the repeat: one show and one hide for two answers.
        Assert.Equal(["show", "NoConnection 0", "Reply 1", "hide"], events);
        Assert.False(AccessManager.IsRequesting);
    }

    [Fact]
    public void All_accesses_can_be_called_off_at_once()
    {
        var answers = 0;
        for (var i = 0; i < 3; i++)
        {
            var access = new Access();
            // A cancelled access has no reply and adds 1, a real answer would add 100, so 3 means
            // three cancellations and nothing else.
            access.OnResponse += access => answers += access.Reply is null ? 1 : 100;
            access.SendRequest();
        }

        AccessManager.AllCancelRequest();
        Assert.Equal((3, false), (answers, AccessManager.IsRequesting));
        // Five frames outlast the two that Send waits, so late answers would show up here.
        driver.Frames(5);
        Assert.Equal(3, answers);
    }

    [Fact]
    public void The_choice_of_a_server_outlasts_a_restart_and_its_file_holds_no_key_to_an_account()
    {
        var settings = new ServerSettings { Release = new("", "http://release"), DebugItems = [new("", "http://0"), new("", "http://1"), new("", "http://2")] };
        var servers = new DebugServerSettingsHandler(settings);
        servers.SwitchDebugServerUrl(7, "secret");
        servers.Save();

        servers = new(settings);
        Assert.Equal(("http://2", "", "secret"), (servers.ServerUrl, servers.Uuid, servers.GetUuid(0)));
        Assert.DoesNotContain("secret", new TextFile("", Assert.Single(machine.Disk.List(BrisolenPath.AbsoluteCache).Select(machine.Disk.Read))).Text);

        // The saved choice now points past the list and falls to the last item left; with no items
        // at all the release server is used.
        settings.DebugItems.RemoveRange(1, 2);
        Assert.Equal("http://0", new DebugServerSettingsHandler(settings).ServerUrl);
        settings.DebugItems.Clear();
        Assert.Equal("http://release", new DebugServerSettingsHandler(settings).ServerUrl);
    }

    /// <summary>
    /// The index counts from zero: 1 picks "b", which MenuConverter wraps in a paragraph.
    /// </summary>
    [Theory]
    [InlineData(nameof(MenuConverter), "<p>b</p>")]
    [InlineData("Gallery.NoSuchConverter", "a")]
    [InlineData(nameof(DebugServerSettingsHandler), "a")]
    public void Canned_replies_are_made_by_converters_and_by_no_other_class(string script, string reply)
    {
        ApiSetting.Instance = new() { Options = [new() { Api = "menu", Data = ["a", "b"], Script = script }] };
        Assert.Contains(reply, ApiSetting.GetData("menu", 1));
        Assert.Equal("", ApiSetting.GetData("unknown"));
    }

    async Task<HttpReply> IHttp.Send(HttpRequest request, CancellationToken abort)
    {
        // The wait ignores the abort on purpose of the test: a cancelled request still gets its
        // answer two frames later, as Aborted and not as an exception.
        await new Waits(default).Frames(2);
        if (abort.IsCancellationRequested) return new(HttpOutcome.Aborted);
        // The screen behind may look for files of its own.
        return new(request.Url == "" ? outcomes.Dequeue() : HttpOutcome.NoConnection);
    }

    void IAccessLoader.Show() => events.Add("show");
    void IAccessLoader.UpdateProgress(float progress) { }
    void IAccessLoader.Hide() => events.Add("hide");

    /// <summary>
    /// Without a loader nothing is shown or hidden, so such an access adds no display events.
    /// </summary>
    sealed class Access(IAccessLoader? loader = null) : WebAccess(loader);
}
