namespace Studio.Clay;

/// <summary>How far points are from a surface; negative inside.</summary>
public delegate F8 Field(V8 point);

/// <summary>A shape given by its distance, and a ball around it that spares most of the work.</summary>
public readonly record struct Form(Field At, Vector3 Center, float Radius)
{
    public Form Grow(float by)
    {
        var at = At;
        return this with { At = p => at(p) - by, Radius = Radius + by };
    }

    /// <summary>Takes away what lies inside the other field.</summary>
    public Form Cut(Field other, float soft)
    {
        var at = At;
        return this with { At = p => Forms.SoftMax(at(p), -other(p), soft) };
    }

    /// <summary>Leaves only what lies inside the other field.</summary>
    public Form Keep(Field other, float soft)
    {
        var at = At;
        return this with { At = p => Forms.SoftMax(at(p), other(p), soft) };
    }

    /// <summary>Cloth that lies on the shape.</summary>
    public Form Cloth(float lift, float thick)
    {
        var at = At;
        return this with { At = p => F8.Abs(at(p) - lift) - thick / 2, Radius = Radius + lift + thick };
    }

    public Form Move(float x, float y, float z) => Move(new Vector3(x, y, z));

    public Form Move(Vector3 by)
    {
        var at = At;
        return new(p => at(p - by), Center + by, Radius);
    }

    public Form Scale(float by)
    {
        var at = At;
        return new(p => at(p * (1 / by)) * by, Center * by, Radius * by);
    }

    /// <summary>Turns about a point: first about z, then x, then y; in radians.</summary>
    public Form Turn(Vector3 about, float x, float y, float z)
    {
        var at = At;
        V8 center = Center - about;
        return new(p => at((p - about).TurnY(-y).TurnX(-x).TurnZ(-z) + about), center.TurnZ(z).TurnX(x).TurnY(y)[0] + about, Radius);
    }

    public Form TurnY(float angle) => Turn(default, 0, angle, 0);
}
