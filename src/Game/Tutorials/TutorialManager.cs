namespace Game;

/// <summary>
/// Leads a new player through the course: the server keeps the step, this plays its commands one by one, each together
/// with the screen that asks for it.
/// </summary>
public sealed class TutorialManager : Component
{
    static readonly PerLoop<TutorialManager> instance = new(static () => throw new InvalidOperationException("There is no tutorial now."));

    [Wired] TutorialView tutorialView = null!;

    readonly Queue<TutorialCommand> currentStepCommands = new();

    /// <summary>Null outside the tutorial.</summary>
    public static TutorialManager? Instance => instance.OrNull.OrNull();

    /// <summary>How many commands of the present step have begun.</summary>
    public int CurrentCommandCount { get; private set; }

    /// <summary>An arrow asks for the player's eyes.</summary>
    public bool IsPointing => tutorialView.IsPointing;

    static int Step => UserDataCache.Instance.UserData.SuUserParam!.TutorialStep;

    /// <summary>Asks the server where the player stands, and makes the step ready to begin.</summary>
    public static async Task<bool> Begin(SceneCustomBase screen)
    {
        Instance?.HideAllArrow();
        if (await screen.SendOrLeave(new TutorialFirstRequest()) is not { } reply) return false;
        var manager = Instance ?? (instance.Value = Resources.Template<TutorialManager>("Tutorial/Prefabs/TutorialManager")!.Copy(GameManager.Instance.Node));
        manager.SetCommands(reply.Action.StepData);
        return true;
    }

    /// <summary>
    /// With nothing to tap, a refusal would leave a dead screen. "Download" leads back to the beginning of the step, which
    /// the server restores.
    /// </summary>
    public static Task BeginAnew() => SceneCustomBase.Go(SceneName.DOWNLOAD);

    /// <summary>Reports the step as done. The screen asks for the next one's first command.</summary>
    public async Task NextStep()
    {
        HideAllArrow();
        var left = Step;
        if (await this.Send(new TutorialStepRequest { Step = left }) is { } reply && Step != left) SetCommands(reply.Action.StepData);
        else await BeginAnew();
    }

    /// <summary>Begins the next command of the step, if one is left.</summary>
    public void NextCommand(ITutorialAction screen)
    {
        HideAllArrow();
        if (!currentStepCommands.TryDequeue(out var command)) return;
        CurrentCommandCount++;
        Run(command, screen).Forget();
    }

    public void HideAllArrow() => tutorialView.HideAllArrow();

    void SetCommands(StepData? step)
    {
        CurrentCommandCount = 0;
        currentStepCommands.Clear();
        foreach (var command in TutorialCommand.ListOf(step?.FrontTutorialActionId ?? 0)) currentStepCommands.Enqueue(command);
    }

    async Task Run(TutorialCommand command, ITutorialAction screen)
    {
        var parameters = command.Parameters;
        switch (command.CommandName)
        {
            case Tutorial.Command.TAP when IsKnown(parameters.ArrowTarget, screen):
                tutorialView.ShowTapArrow(screen, parameters);
                return;
            case Tutorial.Command.UI_EMPHASIZE when IsKnown(parameters.ArrowTarget, screen):
                await tutorialView.ShowUiEmphasizeArrow(screen, parameters);
                break;
            case Tutorial.Command.STORY:
                await screen.Story(parameters.StoryId);
                break;
            case Tutorial.Command.EXPLAIN:
                await TutorialExplainDialog.Ask(command.ExplainList, parameters.GetExplainDirection());
                break;
            case Tutorial.Command.USER_NAME_EDIT:
                await NameRegistration.Run(this);
                await NextStep();
                break;
            case Tutorial.Command.USER_AGE_EDIT:
                await BirthdayInputDialog.Ask(SendBirthMonth);
                await NextStep();
                if (!UserDataCache.Instance.IsTutorial) await End();
                return;
            default:
                Log.Error($"{screen.GetType().Name} leaves out the command {command.CommandName} \"{parameters.ArrowTarget}\" of step {Step}.");
                break;
        }
        if (await screen.Ended()) NextCommand(screen);
    }

    static bool IsKnown(string target, ITutorialAction screen) => screen.Targets(target) is not null;

    async Task<bool> SendBirthMonth(DateTime month) =>
        await this.Send(new TutorialUserAgeRequest { BirthYear = month.Year, BirthMonth = month.Month }) is not null;

    /// <summary>The player goes on as everybody does.</summary>
    async Task End()
    {
        RestaurantLocalSaveData.DeleteCurrentCountry();
        AttributionReporter.SendTutorial();
        Node.Destroy();
        await SceneCustomBase.Go(SceneName.DOWNLOAD);
    }
}
