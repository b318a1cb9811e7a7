namespace Engine;

/// <summary>Where a list stands along one axis, and how it glides on and bounces back.</summary>
struct ScrollAxis
{
    const float Friction = 2.2f;
    const float Slowest = 12;
    const float Stiffness = 13;
    const float Softness = 0.55f;
    const float WheelStep = 110;

    float wheelLeft;
    double raw;

    /// <summary>How far the contents have gone past the upper or left edge.</summary>
    public double Offset { get; private set; }
    public float Velocity { get; set; }

    /// <summary>The largest offset; infinite without ends.</summary>
    public double Room { get; set; }
    public float View { get; set; }
    public ScrollMovement Movement { get; set; }
    public bool IsHeld { get; private set; }

    public readonly bool CanMove => Room > 0.5f || Movement == ScrollMovement.Free;
    public readonly bool IsMoving => IsHeld || Velocity != 0 || wheelLeft != 0 || Over != 0;

    /// <summary>How far it stands beyond its ends.</summary>
    readonly float Over =>
        Movement == ScrollMovement.Free ? 0 : Offset < 0 && !double.IsPositiveInfinity(Room) ? (float)Offset : Offset > Room ? (float)(Offset - Room) : 0;

    public void MoveTo(double offset) => (Offset, Velocity, wheelLeft) = (offset, 0, 0);

    public void Hold() => (IsHeld, raw, Velocity, wheelLeft) = (true, Offset, 0, 0);

    public void Drag(float by)
    {
        raw += by;
        Offset = Movement switch
        {
            ScrollMovement.Clamped => Clamp(raw),
            ScrollMovement.Elastic when !double.IsPositiveInfinity(Room) => raw < 0 ? -Stretch(-raw) : raw > Room ? Room + Stretch(raw - Room) : raw,
            _ => raw,
        };
    }

    /// <summary>While held, follows the finger's speed, so that a resting finger throws nothing.</summary>
    public void Measure(float moved, float dt)
    {
        if (dt > 0) Velocity += (moved / dt - Velocity) * Math.Min(1, dt * 25);
    }

    public void Release()
    {
        IsHeld = false;
        if (Math.Abs(Velocity) < 40) Velocity = 0;
    }

    public void Turn(float notches) => wheelLeft -= notches * WheelStep;

    public void Step(float dt)
    {
        if (IsHeld || !IsMoving) return;
        if (wheelLeft != 0)
        {
            var part = Math.Abs(wheelLeft) < 0.5f ? wheelLeft : wheelLeft * (1 - MathF.Exp(-16 * dt));
            wheelLeft -= part;
            Offset = Movement == ScrollMovement.Free ? Offset + part : Clamp(Offset + part);
        }
        if (Over is not 0 and var over) Return(over, dt);
        else Glide(dt);
    }

    void Glide(float dt)
    {
        if (Velocity == 0) return;
        // The way under friction, exact for any length of frame.
        Offset += Velocity * (1 - MathF.Exp(-Friction * dt)) / Friction;
        Velocity *= MathF.Exp(-Friction * dt);
        if (Math.Abs(Velocity) < Slowest) Velocity = 0;
        if (Movement != ScrollMovement.Clamped || Over == 0) return;
        (Offset, Velocity) = (Clamp(Offset), 0);
    }

    /// <summary>A critically damped spring to the nearer end.</summary>
    void Return(float over, float dt)
    {
        var end = Offset - over;
        float pull = Velocity + Stiffness * over, fade = MathF.Exp(-Stiffness * dt);
        var next = (over + pull * dt) * fade;
        Velocity = (Velocity - Stiffness * pull * dt) * fade;
        var isThere = Math.Abs(next) < 0.3f && Math.Abs(Velocity) < Slowest || Math.Sign(next) != Math.Sign(over);
        (Offset, Velocity) = isThere ? (end, 0) : (end + next, Velocity);
    }

    /// <summary>The farther beyond an end, the harder it is pulled.</summary>
    readonly double Stretch(double way) => View <= 0 ? 0 : (1 - 1 / (way * Softness / View + 1)) * View;

    readonly double Clamp(double offset) => double.IsPositiveInfinity(Room) ? offset : Math.Clamp(offset, 0, Room);
}
