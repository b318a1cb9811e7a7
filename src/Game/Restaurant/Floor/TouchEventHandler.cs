namespace Game;

/// <summary>Turns fingers, mouse and wheel into swipes and pinches. A gesture that begins on a control moves nothing.</summary>
public sealed class TouchEventHandler : Component
{
    const float Glide = 0.9f;
    const float FramesASecond = 60;
    const float WheelStep = 1.1f;

    readonly Subject<Vector2> onSwipe = new();
    readonly Subject<float> onPinch = new();
    Vector2 position;
    Vector2 swipe;
    float distance;
    float scale;
    bool isPinch;
    bool isIgnore;

    /// <summary>Canvas units in this frame; a swipe glides on after the finger has gone.</summary>
    public Observable<Vector2> OnSwipe => onSwipe;

    /// <summary>The scale after a pinch, within its range.</summary>
    public Observable<float> OnPinch => onPinch;

    public (float Min, float Max) RangeScale { get; private set; }

    /// <summary>Begins anew within a range, so that the next pinch starts where the camera stands.</summary>
    public void SetRange(float min, float max, float present) => (RangeScale, scale, swipe) = ((min, max), present, default);

    protected override void OnLateUpdate(float dt)
    {
        var touches = Input.Touches;
        if (Input.Wheel != 0 && !IsOnControl(Input.Position)) Pinch(MathF.Pow(WheelStep, Input.Wheel));
        if (touches.Count >= 2) StepPinch(touches[0], touches[1]);
        else StepSwipe(touches, dt);
    }

    void StepSwipe(IReadOnlyList<Touch> touches, float dt)
    {
        if (touches.Count == 0)
        {
            if (isIgnore) swipe = default;
            isIgnore = false;
        }
        else if (isPinch || touches[0].Phase == TouchPhase.Down)
        {
            isIgnore = isPinch ? isIgnore : IsOnControl(touches[0].Position);
            position = touches[0].Position;
            swipe = default;
        }
        else if (touches[0].Phase == TouchPhase.Move)
        {
            swipe = touches[0].Position - position;
            position = touches[0].Position;
        }
        isPinch = false;
        if (isIgnore || swipe.LengthSquared() < 0.01f) return;

        onSwipe.OnNext(swipe);
        swipe *= MathF.Pow(Glide, dt * FramesASecond);
    }

    void StepPinch(Touch first, Touch second)
    {
        var now = Vector2.Distance(first.Position, second.Position);
        if (!isPinch || second.Phase == TouchPhase.Down)
        {
            isPinch = true;
            isIgnore = IsOnControl(first.Position) || IsOnControl(second.Position);
            swipe = default;
        }
        else if (!isIgnore && distance > 0 && now > 0 && now != distance)
        {
            Pinch(now / distance);
        }
        distance = now;
    }

    void Pinch(float factor)
    {
        scale = Math.Clamp(scale * factor, RangeScale.Min, RangeScale.Max);
        onPinch.OnNext(scale);
    }

    static bool IsOnControl(Vector2 place) => Input.Hits(place).Any(hit => hit.Node.Above<Canvas>() is not null);
}
