namespace Game;

/// <summary>The arrows of the tutorial: one that asks for a tap, and several that only show a place.</summary>
public sealed class TutorialView : Component
{
    [Wired] TutorialArrow tapArrow = null!;
    [Wired] TutorialArrow[] uiEmphasizeArrows = null!;
    [Wired] CustomButton uiEmphasizeTap = null!;

    readonly List<Node> shown = [];
    TaskCompletionSource? read;
    ITutorialAction? screen;
    string targetName = "";
    ArrowDirection direction;
    bool isEmphasis;

    /// <summary>An arrow is there, or waits for what it points at.</summary>
    public bool IsPointing => screen is not null;

    /// <summary>Asks for a tap on what the screen calls by that name. Only this reacts from now on.</summary>
    public void ShowTapArrow(ITutorialAction screen, TutorialCommandParameterData parameters) => Begin(screen, parameters, isEmphasis: false);

    /// <summary>Shows one or more places until the player taps; ends by cancellation when something else is shown.</summary>
    public Task ShowUiEmphasizeArrow(ITutorialAction screen, TutorialCommandParameterData parameters)
    {
        Begin(screen, parameters, isEmphasis: true);
        read = new(TaskCreationOptions.RunContinuationsAsynchronously);
        return read.Task;
    }

    public void HideAllArrow()
    {
        screen = null;
        read?.TrySetCanceled();
        shown.Clear();
        TapGuard.Targets.Clear();
        tapArrow.Hide();
        foreach (var arrow in uiEmphasizeArrows) arrow.Hide();
        uiEmphasizeTap.Node.Visible = false;
    }

    protected override void OnCreate()
    {
        uiEmphasizeTap.Node.Visible = false;
        uiEmphasizeTap.OnClick(() =>
        {
            read?.TrySetResult();
            HideAllArrow();
        });
        TapGuard.Tapped.Subscribe(_ => HideAllArrow()).AddTo(this);
    }

    /// <summary>What is pointed at may come later than the command, or be replaced.</summary>
    protected override void OnUpdate(float dt)
    {
        if (screen is null) return;
        if (shown.Count == 0 || shown.Exists(static node => !node.IsShown)) Find();
        uiEmphasizeTap.Node.Visible = Array.Exists(uiEmphasizeArrows, static arrow => arrow.IsShown);
    }

    protected override void OnDestroy() => HideAllArrow();

    void Begin(ITutorialAction screen, TutorialCommandParameterData parameters, bool isEmphasis)
    {
        HideAllArrow();
        (this.screen, targetName, direction, this.isEmphasis) = (screen, parameters.ArrowTarget, parameters.GetArrowDirection(), isEmphasis);
    }

    void Find()
    {
        shown.Clear();
        shown.AddRange(screen!.Targets(targetName) ?? []);
        if (isEmphasis)
        {
            for (var i = 0; i < Math.Min(shown.Count, uiEmphasizeArrows.Length); i++) uiEmphasizeArrows[i].Point(shown[i], direction);
            return;
        }
        TapGuard.Targets.Clear();
        TapGuard.Targets.AddRange(shown);
        if (shown.Count > 0) tapArrow.Point(shown[0], direction);
    }
}
