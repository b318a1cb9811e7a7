using Engine;

public sealed class CourseTests : HomeTest, ITutorialAction
{
    const int List = 1;

    readonly List<string> done = [];

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "Known" ? [] : null;

    Task ITutorialAction.Story(int storyId)
    {
        done.Add($"story {storyId}");
        return Task.CompletedTask;
    }

    Task<bool> ITutorialAction.Ended()
    {
        done.Add("ended");
        return Task.FromResult(true);
    }

    /// <summary>A course with a mistake is still a course: each command that means nothing costs a line in the log.</summary>
    [Fact]
    public void What_cannot_be_carried_out_is_left_out()
    {
        var errors = new List<string>();
        Log.Written += Listen;
        Begin(
            new() { Id = 1, Index = 1, Command = "Dance" },
            new() { Id = 4, Index = 2, Command = "Explain", ExplainId = 1 },
            new() { Id = 3, Index = 2, Command = "Tap", Parameter = "{\"ArrowTarget\": \"Unknown\"}" },
            new() { Id = 5, Index = 3, Command = "Story", Parameter = "{\"StoryId\": 7}" },
            new() { Id = 6, Index = 4, Command = "Story", Parameter = "{\"StoryId\": " });
        Driver.Until(() => Driver.Shows("ほら！"));
        Log.Written -= Listen;
        Assert.Equal(["ended", "ended"], done);
        Assert.Contains(errors, line => line.Contains("Dance", StringComparison.Ordinal));
        Assert.Contains(errors, line => line.Contains("Unknown", StringComparison.Ordinal));
        Assert.False(Driver.Shows("description"));

        Driver.Run(seconds: 1);
        Driver.Tap(System.Numerics.Vector2.Zero);
        Driver.Run(seconds: 1);
        Assert.Equal(["ended", "ended", "ended", "story 7", "ended", "story 0", "ended"], done);

        void Listen(LogLevel level, string line)
        {
            if (level == LogLevel.Error) errors.Add(line);
        }
    }

    /// <summary>With nothing to tap and no Escape the player would be stuck: the beginning of the step is the way on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_step_that_does_not_move_begins_anew(bool isRefused)
    {
        Server["tutorial/step"] = () => isRefused
            ? ScriptedServer.Refusal<TutorialStepResponse>(ErrorCodeDefine.Common.IllegalError)
            : ScriptedServer.Good(new TutorialStepResponse { Action = new() { StepData = new() { TutorialStepId = 10 } } });
        Begin();
        TutorialManager.Instance!.NextStep().Forget();
        if (isRefused)
        {
            Driver.Until(() => Driver.Shows("拒否"));
            Driver.Run(seconds: 1);
            Driver.Tap("acceptButton");
        }
        Driver.Until(() => Scenes.All.Any(scene => scene.Name == "Download"));
    }

    /// <summary>Each command belongs to whoever asks for it: the screen, the dialog over it, and the screen again.</summary>
    [Fact]
    public void Arrows_lead_through_the_sample_screen()
    {
        Load(
            new() { Id = 1, Index = 1, Command = "Tap", Parameter = "{\"ArrowTarget\": \"DialogButton\"}" },
            new() { Id = 2, Index = 2, Command = "Tap", Parameter = "{\"ArrowTarget\": \"CancelButton\"}" },
            new() { Id = 3, Index = 3, Command = "Explain", ExplainId = 1 });
        SceneCustomBase.Go("Template").Forget();
        foreach (var target in (string[])["dialogButton", "cancelButton"])
        {
            Driver.Until(() => TapGuard.Targets is [{ IsShown: true }] && TapGuard.Targets[0].Name == target);
            Driver.Run(seconds: 1);
            Driver.Tap(target == "dialogButton" ? "titleButton" : "okButton");
            Driver.Run(seconds: 1);
            Driver.Tap(target);
        }
        Driver.Until(() => Driver.Shows("ほら！"));
        Assert.Equal("Template", Screen);
    }

    void Begin(params TutorialActionMaster[] commands)
    {
        Load(commands);
        TutorialManager.Instance!.NextCommand(this);
    }

    void Load(params TutorialActionMaster[] commands)
    {
        Open("Template");
        Player.SuUserParam!.TutorialStep = 10;
        DatabaseManager.Instance.Preload(DatabaseManager.Instance.Current.ToImmutableBuilder()
            .ReplaceAll(commands.Select(command => command with { TutorialActionId = List }).ToArray())
            .ReplaceAll([new TutorialExplainMaster { SecId = 1, ExplainId = 1, Description = "ほら！", ImageName = "nowhere" }])
            .Build());
        Server["tutorial/first"] = () =>
            ScriptedServer.Good(new TutorialFirstResponse { Action = new() { StepData = new() { TutorialStepId = 10, FrontTutorialActionId = List } } });
        Driver.Finish(TutorialManager.Begin(Scenes.AllOf<SceneCustomBase>()[0]));
    }
}
