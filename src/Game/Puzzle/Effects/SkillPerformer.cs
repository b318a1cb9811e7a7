namespace Game;

/// <summary>A frame of changing light around the board while a skill acts, along which its sign drifts.</summary>
public sealed class SkillPerformer : Component
{
    [Wired] Image flare = null!;
    [Wired] Particles[] signs = null!;
    [Setting] public Gradient? Colors { get; set; }

    Tween? shimmer;

    public void Run(SkillType type)
    {
        if (shimmer is not null) return;
        flare.Tint = SkillLook.ColorOf(type);
        foreach (var drift in signs) drift.Sprite = SkillLook.SignOf(type);
        Node.Visible = true;
        Node.FadeTo(1, 0.3f);
        if (Colors is { } colors) shimmer = flare.ColorAlong(colors, 0.6f).LoopBack();
    }

    public void EndPerformer()
    {
        if (shimmer is null) return;
        shimmer.Stop();
        shimmer = null;
        Sequence.On(this).Then(Node.FadeTo(0, 0.4f)).Done(() => Node.Visible = shimmer is not null);
    }

    protected override void OnCreate() => (Node.Visible, Node.Alpha) = (false, 0);
}
