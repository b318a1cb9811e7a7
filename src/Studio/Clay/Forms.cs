using static Studio.Clay.F8;

namespace Studio.Clay;

/// <summary>The basic shapes. y is up, z looks at the viewer.</summary>
public static class Forms
{
    public static Vector3 V(float x, float y, float z) => new(x, y, z);

    public static float Step(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    public static F8 SoftMin(F8 a, F8 b, float soft)
    {
        if (soft <= 0) return Min(a, b);
        var h = Max(soft - Abs(a - b), 0) / soft;
        return Min(a, b) - h * h * (soft * 0.25f);
    }

    public static F8 SoftMax(F8 a, F8 b, float soft) => -SoftMin(-a, -b, soft);

    public static Form Ball(Vector3 center, float radius) => new(p => (p - center).Length - radius, center, radius);

    public static Form Egg(Vector3 center, Vector3 radii)
    {
        var squares = radii * radii;
        var least = -Math.Min(radii.X, Math.Min(radii.Y, radii.Z));
        return new(p =>
        {
            var q = p - center;
            var k0 = (q / radii).Length;
            var k1 = (q / squares).Length;
            return Choose(k1 < 1e-6f, least, k0 * (k0 - 1) / k1);
        }, center, Math.Max(radii.X, Math.Max(radii.Y, radii.Z)));
    }

    /// <summary>A box of this full size with rounded edges.</summary>
    public static Form Box(Vector3 center, Vector3 size, float round)
    {
        var half = size / 2 - new Vector3(round);
        return new(p =>
        {
            var q = p - center;
            F8 x = Abs(q.X) - half.X, y = Abs(q.Y) - half.Y, z = Abs(q.Z) - half.Z;
            return new V8(Max(x, 0), Max(y, 0), Max(z, 0)).Length + Min(Max(x, Max(y, z)), 0) - round;
        }, center, size.Length() / 2);
    }

    /// <summary>An upright cylinder.</summary>
    public static Form Drum(Vector3 center, float radius, float height, float round) => new(p =>
    {
        var q = p - center;
        var across = Sqrt(q.X * q.X + q.Z * q.Z) - (radius - round);
        var along = Abs(q.Y) - (height / 2 - round);
        F8 x = Max(across, 0), y = Max(along, 0);
        return Min(Max(across, along), 0) + Sqrt(x * x + y * y) - round;
    }, center, MathF.Sqrt(radius * radius + height * height / 4));

    /// <summary>A limb between two points, with a thickness at each.</summary>
    public static Form Limb(Vector3 from, Vector3 to, float thickFrom, float thickTo)
    {
        var way = to - from;
        float long2 = Vector3.Dot(way, way), taper = thickFrom - thickTo, rest = long2 - taper * taper, inverse = 1 / long2;
        return new(p =>
        {
            var pa = p - from;
            var y = V8.Dot(pa, way);
            var z = y - long2;
            var w = pa * long2 - (V8)way * y;
            F8 x2 = V8.Dot(w, w), y2 = y * y * long2, z2 = z * z * long2;
            var k = x2 * (MathF.Sign(taper) * taper * taper);
            var end = Sqrt(x2 + z2) * inverse - thickTo;
            var start = Sqrt(x2 + y2) * inverse - thickFrom;
            var side = (Sqrt(x2 * (rest * inverse)) + y * taper) * inverse - thickFrom;
            return Choose(Signed(z, z2 * rest) > k, end, Choose(Signed(y, y2 * rest) < k, start, side));
        }, (from + to) / 2, MathF.Sqrt(long2) / 2 + Math.Max(thickFrom, thickTo));
    }

    static F8 Signed(F8 sign, F8 value) => Choose(sign < 0, -value, value);

    /// <summary>A lying ring.</summary>
    public static Form Ring(Vector3 center, float radius, float thick, float flat = 1) => new(p =>
    {
        var q = p - center;
        F8 x = Sqrt(q.X * q.X + q.Z * q.Z) - radius, y = q.Y / flat;
        return (Sqrt(x * x + y * y) - thick) * Math.Min(1, flat);
    }, center, radius + thick * Math.Max(1, flat));

    /// <summary>Melts shapes into one; a softness of 0 only puts them together.</summary>
    public static Form Join(float soft, params Form[] forms)
    {
        var center = forms.Aggregate(Vector3.Zero, (sum, form) => sum + form.Center) / forms.Length;
        var radius = forms.Max(form => (form.Center - center).Length() + form.Radius);
        var fields = forms.Select(form => form.At).ToArray();
        return new(p =>
        {
            var distance = fields[0](p);
            for (var i = 1; i < fields.Length; i++) distance = SoftMin(distance, fields[i](p), soft);
            return distance;
        }, center, radius + soft * 0.3f);
    }
}
