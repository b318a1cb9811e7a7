namespace Game;

/// <summary>Footprints that walk across the cover of short waits.</summary>
public sealed class FootprintsLoadingPerformer : Component
{
    const float FadeTime = 0.1f;

    [Wired] Animator[] animators = null!;

    Tween? fade;

    public bool IsRunning { get; private set; }

    public void Initialize()
    {
        Node.Alpha = 0;
        Node.Visible = false;
    }

    public void Run()
    {
        if (IsRunning) return;
        IsRunning = true;
        Node.Visible = true;
        foreach (var animator in animators) animator.Play("walk");
        Switch(1);
    }

    public void EndPerformer()
    {
        if (!IsRunning) return;
        IsRunning = false;
        Switch(0).Done(() => Node.Visible = false);
    }

    Tween Switch(float alpha)
    {
        fade?.Stop();
        return fade = Node.FadeTo(alpha, FadeTime);
    }
}
