namespace Game;

/// <summary>A short effect that is used again and again: everything in it plays where it is put, then it hides.</summary>
public sealed class EffectBurst : Component
{
    Particles[] particles = [];
    Animator? animator;

    [Setting] public float Seconds { get; set; } = 1;

    public void Run(Vector2 worldPosition)
    {
        Node.WorldPosition = worldPosition;
        foreach (var grains in particles) grains.Play();
        animator?.Play("in");
    }

    protected override void OnCreate() => (particles, animator) = ([.. All<Particles>()], Node.Find<Animator>("animator"));
}
