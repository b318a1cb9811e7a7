namespace Engine;

/// <summary>Plays the short clip of <see cref="ClipVideo"/> over the whole window.</summary>
public sealed class ClipSheet : SystemSheet
{
    const float Seconds = 12, SkipAfter = 3;

    static int shown;

    [Wired] Animator animator = null!;
    [Wired] Image dish = null!;
    [Wired] Image progress = null!;
    [Wired] Text timeText = null!;
    [Wired] Button skipButton = null!;
    [Wired] Button closeButton = null!;

    /// <summary>What is ready in the end, another one each time.</summary>
    [Setting] public Sprite[] Dishes { get; set; } = [];

    Action<VideoReport, bool> report = null!;
    float time;
    bool isOver;

    internal static bool Play(Action<VideoReport, bool> report)
    {
        if (Open<ClipSheet>("Platform/Clip") is not { } sheet) return false;
        sheet.report = report;
        return true;
    }

    protected internal override void OnCreate()
    {
        dish.Sprite = Dishes[shown++ % Dishes.Length];
        skipButton.Clicked.Add(() => End(skipped: true));
        closeButton.Clicked.Add(Leave);
        (skipButton.Node.Visible, closeButton.Node.Visible) = (false, false);
    }

    protected internal override void OnStart() => report(VideoReport.Started, false);

    protected internal override void OnUpdate(float dt)
    {
        if (isOver)
        {
            if (WentBack) Leave();
            return;
        }
        time += Time.RealDelta;
        progress.Fill = new(FillDirection.Right, Math.Min(1, time / Seconds));
        var left = $"{Math.Max(0, (int)MathF.Ceiling(Seconds - time))}";
        if (timeText.Value != left) timeText.Value = left;
        skipButton.Node.Visible = time >= SkipAfter;
        if (time >= Seconds) End(skipped: false);
    }

    void End(bool skipped)
    {
        if (isOver) return;
        isOver = true;
        report(VideoReport.Finished, skipped);
        if (skipped)
        {
            Leave();
            return;
        }
        animator.Trigger("End");
        (skipButton.Node.Visible, closeButton.Node.Visible) = (false, true);
    }

    void Leave()
    {
        Close();
        report(VideoReport.Closed, false);
    }
}
