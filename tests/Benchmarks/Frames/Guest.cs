namespace Benchmarks;

/// <summary>Walks in a circle on the floor, drawn before another one on each frame.</summary>
sealed class Guest : Component
{
    const float Pace = 0.3f;
    const int Orders = 400;

    public int Number { get; set; }

    protected internal override void OnUpdate(float dt)
    {
        var (sin, cos) = MathF.SinCos((float)Time.Now * Pace + Number);
        Node.Position = new Vector2(cos * 3, 2 + sin * 1.5f) * (0.4f + 0.6f * (Number % 5) / 4);
        Node.Order = (int)(Time.FrameCount + Number * 13) % Orders;
    }
}
