using System.Numerics;

namespace Robot;

/// <summary>Does what a person would do, at a person's pace, and takes pictures on the way.</summary>
sealed class Player(Driver driver, Arguments arguments)
{
    /// <summary>Counted on through all restarts of a journey.</summary>
    static int pictures;

    public void Wait(string node) => driver.Until(() => driver.Shows(node), atMost: 60);

    /// <summary>Waits for a button, taps it, and waits for what it leads to.</summary>
    public void Press(string node, string? shown = null)
    {
        Wait(node);
        driver.Run(seconds: 0.9f);
        driver.Until(() => !driver.Shows("frontTapGuard"));
        driver.Tap(node);
        if (shown is not null) Wait(shown);
    }

    /// <summary>Takes the gifts of the day's first visit home, then closes the notices that follow.</summary>
    public void TakeLoginCards(string shown)
    {
        for (var card = 1; ; card++)
        {
            driver.Until(() => driver.Shows("hint") || driver.Shows("とじる"), atMost: 60);
            if (driver.Shows("とじる")) break;
            driver.Run(seconds: 2);
            Save($"login-card-{card}", rest: 0);
            driver.Tap(Vector2.Zero);
            driver.Run(seconds: 0.6f);
        }
        Press("とじる", shown);
    }

    /// <summary>Reads the pages that explain something, if any lie over the screen.</summary>
    public void Read()
    {
        for (var page = 1; driver.Shows("tapSign"); page++)
        {
            Save($"page-{page}");
            driver.Tap(Vector2.Zero);
            driver.Run(seconds: 0.5f);
        }
    }

    /// <summary>Goes through what a won stage brings, up to the way home.</summary>
    public void PassResult()
    {
        while (!driver.Shows("homeButton"))
        {
            Press("nextButton");
            driver.Run(seconds: 1);
        }
    }

    /// <summary>Keeps a picture of what has come to rest, if pictures are wanted.</summary>
    public void Save(string name, float rest = 1)
    {
        driver.Run(seconds: rest);
        if (arguments.Pictures is { } folder) driver.Save(Path.Combine(folder, $"{++pictures:000}-{name}.png"));
    }

    /// <summary>Opens the debug panel and presses one of its rows, wherever it stands.</summary>
    public void PressOption(string caption)
    {
        if (!DebugPanel.IsOpen) driver.Key("F1");
        driver.Run(seconds: 1);
        var text = driver.Find(caption);
        var button = (text.Above<Button>() ?? text.Parent!.All<Button>().Single(static button => button.Node.IsShown)).Node;
        var view = text.Above<Scroll>()!.Node.ScreenRect;
        for (var i = 0; i < 100 && !view.Contains(button.ScreenRect.Center); i++) driver.Wheel(view.Center, -1);
        driver.Run(seconds: 0.5f);
        driver.Tap(button.ScreenRect.Center);
    }

    /// <summary>The line to the server, which says what goes over it and can be cut.</summary>
    public static Line TakeLine()
    {
        var line = new Line(NetWorkManager.Instance.Transport);
        NetWorkManager.Instance.Transport = line;
        return line;
    }
}

/// <summary>Carries requests to the server, if it is not cut.</summary>
sealed class Line(IHttp http) : IHttp
{
    /// <summary>What the game has asked for, in order.</summary>
    public List<string> Sent { get; } = [];

    public bool IsCut { get; set; }

    /// <summary>The server does what it is asked for, and nobody hears of it.</summary>
    public bool LosesReplies { get; set; }

    /// <summary>The server refuses the tutorial's request of this number.</summary>
    public int RefusedStep { get; set; }

    /// <summary>The line is cut before the tutorial's request of this number.</summary>
    public int CutStep { get; set; }

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default)
    {
        var path = new Uri(request.Url).AbsolutePath;
        if (path.StartsWith("/tutorial/") && --CutStep == 0)
        {
            Console.WriteLine($"Cut before {path}");
            IsCut = true;
        }
        if (IsCut)
        {
            await new Waits(abort).Frame();
            return new(HttpOutcome.NoConnection);
        }
        Sent.Add(path.TrimStart('/'));
        if (path.StartsWith("/tutorial/") && --RefusedStep == 0)
        {
            Console.WriteLine($"Refused: {path}");
            return new(HttpOutcome.Reply, 200)
            {
                Body = Wire.Write(new ResponseBase { Common = new() { ErrorCode = ErrorCodeDefine.Common.IllegalError, ErrorTitle = "拒否", ErrorMsg = "できません" } }),
            };
        }
        Console.WriteLine($"Request {Sent.Count}: {path}");
        var reply = await http.Send(request, abort);
        if (reply is not { Outcome: HttpOutcome.Reply, Status: 200 }) Console.WriteLine($"Answer to {path}: {reply.Outcome}, {reply.Status}");
        if (LosesReplies) await new Waits(abort).Until(() => !LosesReplies);
        return reply;
    }
}
