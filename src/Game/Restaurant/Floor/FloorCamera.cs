namespace Game;

/// <summary>
/// Moves the view over the floor with mouse, wheel and fingers. What they hold stays under them, and glides on when they let go.
/// A gesture that begins on a control moves nothing.
/// </summary>
public sealed class FloorCamera : Component
{
    /// <summary>World units from the middle to the upper edge; lying, to the side.</summary>
    const float DefaultSize = 8, MinSize = 4, MaxSize = 9.8f;

    const float WheelStep = 1.1f;

    /// <summary>The share of the pace that is left after a sixtieth of a second: on the way, and while the pointer rests.</summary>
    const float Glide = 0.9f, Rest = 0.65f;

    const float LeastPace = 0.05f;

    /// <summary>The background in world units; its middle lies above the near corner of the floor.</summary>
    static readonly Rect Background = new(-11.685096f, -6.056154f, 23.370192f, 19.692308f);

    /// <summary>Upright the garden belongs to the picture; lying there is only room for the house.</summary>
    static readonly Vector2 UprightStart = new(0, 1.95f), LyingStart = new(0, 3.1f);

    /// <summary>The place on the floor that is held.</summary>
    Vector2 held;

    /// <summary>World units a second.</summary>
    Vector2 pace;

    /// <summary>Between two fingers.</summary>
    float distance;
    int fingers;
    bool isIgnored;

    Camera Camera => Node.Scene.Camera;

    /// <summary>Upright the view is as high as it is wide when lying.</summary>
    static float Ratio => Screen.Lying ? Screen.Width / Screen.Height : 1;

    protected override void OnCreate() => Begin();

    public void Begin()
    {
        (Camera.HalfHeight, Camera.Position) = (DefaultSize / Ratio, Screen.Lying ? LyingStart : UprightStart);
        LetGo();
        Limit();
    }

    /// <summary>Whatever is held is taken anew.</summary>
    public void LetGo() => (fingers, pace) = (0, default);

    protected override void OnLateUpdate(float dt)
    {
        if (Input.Wheel != 0 && !IsOnControl(Input.Position)) Zoom(Input.Position, MathF.Pow(WheelStep, Input.Wheel));
        var frames = dt * 60;
        if (Input.Touches.Count > 0)
        {
            var before = Camera.Position;
            Hold(Input.Touches);
            if (frames > 0) pace = Vector2.Lerp((Camera.Position - before) / dt, pace, MathF.Pow(Rest, frames));
            return;
        }
        (fingers, isIgnored) = (0, false);
        if (pace.LengthSquared() < LeastPace * LeastPace) return;
        Camera.Position += pace * dt;
        Limit();
        pace *= MathF.Pow(Glide, frames);
    }

    void Hold(IReadOnlyList<Touch> touches)
    {
        var isPinch = touches.Count > 1;
        var place = isPinch ? (touches[0].Position + touches[1].Position) / 2 : touches[0].Position;
        var now = isPinch ? Vector2.Distance(touches[0].Position, touches[1].Position) : 0;
        var isNew = fingers == 0 || touches[^1].Phase == TouchPhase.Down;
        if (isNew) isIgnored = IsOnControl(touches[^1].Position) || isPinch && isIgnored;
        if (isNew || touches.Count != fingers) (fingers, held, pace) = (touches.Count, Camera.ToWorld(place), default);
        else if (!isIgnored)
        {
            if (distance > 0 && now > 0) Resize(now / distance);
            Keep(held, place);
        }
        distance = now;
    }

    void Zoom(Vector2 place, float factor)
    {
        var floor = Camera.ToWorld(place);
        Resize(factor);
        Keep(floor, place);
    }

    void Resize(float factor) => Camera.HalfHeight = Math.Clamp(Camera.HalfHeight / factor, MinSize / Ratio, MaxSize / Ratio);

    void Keep(Vector2 floor, Vector2 place)
    {
        Camera.Position += floor - Camera.ToWorld(place);
        Limit();
    }

    /// <summary>Never shows what lies beyond the background.</summary>
    void Limit()
    {
        var half = new Vector2(Camera.HalfHeight * Screen.Width / Screen.Height, Camera.HalfHeight);
        var room = Vector2.Max(Background.Size / 2 - half, Vector2.Zero);
        Camera.Position = Vector2.Clamp(Camera.Position, Background.Center - room, Background.Center + room);
    }

    static bool IsOnControl(Vector2 place) => Input.Hits(place).Any(hit => hit.Node.Above<Canvas>() is not null);
}
