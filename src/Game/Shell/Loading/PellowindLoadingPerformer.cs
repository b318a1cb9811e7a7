namespace Game;

/// <summary>The small bird that flies to and fro across a loading cover.</summary>
public sealed class PellowindLoadingPerformer : Component
{
    const float FirstWait = 2;
    const float CrossingTime = 3.5f;
    const float PauseAfterCrossing = 0.6f;
    const float PauseAfterReturn = 1;

    [Wired] Image image = null!;

    [Setting] public Sprite[] Sprites { get; set; } = [];

    /// <summary>Seconds of one beat of the wings.</summary>
    [Setting] public float ImageAnimationSpeed { get; set; } = 0.2f;
    [Setting] public float Width { get; set; } = 750;

    /// <summary>Degrees of the wave over one crossing.</summary>
    [Setting] public float Frequency { get; set; } = 800;

    protected override void OnStart()
    {
        There(0);
        Fly().Forget();
    }

    protected override void OnUpdate(float dt)
    {
        if (Sprites is [var up, var down])
            image.Sprite = Time.Now % ImageAnimationSpeed < ImageAnimationSpeed / 2 ? up : down;
    }

    static float Degrees(float degrees) => degrees * MathF.PI / 180;

    async Task Fly()
    {
        await Wait.Seconds(FirstWait);
        while (true)
        {
            await Wait.For(Tween.Value(0, 1, CrossingTime, There, Ease.Linear));
            await Wait.Seconds(PauseAfterCrossing);
            await Wait.For(Tween.Value(1, 0, CrossingTime, Back, Ease.Linear));
            await Wait.Seconds(PauseAfterReturn);
        }
    }

    void There(float way)
    {
        var height = 30 * MathF.Sin(Degrees(Frequency * way));
        Place(way, 150 + height, -height, facing: 1);
    }

    void Back(float way) =>
        Place(way, 150 + 50 * MathF.Cos(Degrees(Frequency * way)), 30 * MathF.Sin(Degrees((way + 0.1f) * 750)), facing: -1);

    void Place(float way, float y, float tilt, int facing)
    {
        Node.Scale = new(facing, 1);
        Node.Position = new((0.5f - way) * Width * 1.5f, y);
        Node.Rotation = tilt;
    }
}
