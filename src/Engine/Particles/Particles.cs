using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Where particles live: on their source, or in the world, so that a moving source leaves a trail.</summary>
public enum ParticleSpace { Node, World }

/// <summary>Many small pictures that are born, fly and fade. A loop begins when it is shown, all others with <see cref="Play"/>.</summary>
public sealed class Particles : Graphic
{
    struct Grain
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin;
    }

    readonly List<Grain> grains = [];
    float? emitted;
    float owed;

    [Setting] public Sprite? Sprite { get; set; }

    /// <summary>So many at once, at the beginning and at each repetition.</summary>
    [Setting] public int Burst { get; set; }

    /// <summary>So many a second.</summary>
    [Setting] public float Rate { get; set; }

    /// <summary>How long they are born; a loop begins again then.</summary>
    [Setting] public float Seconds { get; set; } = 1;
    [Setting] public bool Loop { get; set; }

    [Setting] public Span Life { get; set; } = new(1, 1);
    [Setting] public Span Speed { get; set; }

    /// <summary>Degrees counter-clockwise, 0 to the right.</summary>
    [Setting] public Span Direction { get; set; }

    /// <summary>The whole angle around the direction.</summary>
    [Setting] public float Spread { get; set; }

    /// <summary>The longer side of the picture; 0: its own size.</summary>
    [Setting("grain")] public Span Size { get; set; }

    /// <summary>Degrees a second.</summary>
    [Setting] public Span Spin { get; set; }

    [Setting] public Vector2 Gravity { get; set; }

    /// <summary>The size at birth and at the end, as a share.</summary>
    [Setting] public Vector2 Swell { get; set; } = Vector2.One;

    /// <summary>Evenly over a life.</summary>
    [Setting("color")] public Color[] Colors { get; set; } = [Color.White];

    /// <summary>The rectangle in which they are born.</summary>
    [Setting] public Vector2 Area { get; set; }
    [Setting] public ParticleSpace Space { get; set; }

    internal int Count => grains.Count;

    /// <summary>Whether any live or are still being born.</summary>
    public bool IsAlive => emitted is not null || grains.Count > 0;

    public void Play()
    {
        (emitted, owed) = (0, 0);
        for (var i = 0; i < Burst; i++) Bear(0);
    }

    /// <summary>No more are born; the living finish.</summary>
    public void Stop() => emitted = null;

    /// <summary>All vanish.</summary>
    public void Clear()
    {
        Stop();
        grains.Clear();
    }

    protected internal override void OnShow()
    {
        if (Loop && !IsAlive) Play();
    }

    internal override void OnAnimate(float dt)
    {
        Age(dt);
        if (emitted is null) return;
        emitted += dt;
        for (owed += Rate * dt; owed >= 1; owed--) Bear((owed - 1) / Rate);
        if (emitted < Seconds) return;
        if (Loop) Play();
        else Stop();
    }

    internal override void Draw(Painter painter)
    {
        if (Sprite is null || grains.Count == 0) return;
        var picture = Sprite.Picture;
        var source = new SKRect(0, 0, picture.Width, picture.Height);
        float longer = Math.Max(picture.Width, picture.Height);
        var target = SKRect.Create(-picture.Width / longer / 2, -picture.Height / longer / 2, picture.Width / longer, picture.Height / longer);
        var toScreen = Space == ParticleSpace.Node ? Node.ToScreen : Node.WorldToScreen;
        foreach (ref readonly var grain in CollectionsMarshal.AsSpan(grains))
        {
            float share = grain.Age / grain.Life, size = grain.Size * float.Lerp(Swell.X, Swell.Y, share);
            if (size <= 0) continue;
            var place = Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(grain.Turn * MathF.PI / 180);
            place.Translation = grain.Place;
            painter.Place(place * toScreen);
            painter.Draw(picture, source, target, Effect.Of(ColorAt(share), Tint, Brightness, Mask, MaskAmount), isSoft: true);
        }
    }

    static float Pick(Span span) => float.Lerp(span.From, span.To, Engine.Loop.Random.NextSingle());

    /// <summary>In few steps, since each colour costs a filter of its own.</summary>
    Color ColorAt(float share)
    {
        const int Steps = 12;
        if (Colors.Length < 2) return Colors.Length == 0 ? Color.White : Colors[0];
        var exact = share * (Colors.Length - 1);
        var from = Math.Min((int)exact, Colors.Length - 2);
        var color = Color.Lerp(Colors[from], Colors[from + 1], MathF.Round((exact - from) * Steps) / Steps);
        return color.WithAlpha(float.Lerp(Colors[from].A, Colors[from + 1].A, exact - from));
    }

    void Age(float dt)
    {
        var kept = 0;
        for (var i = 0; i < grains.Count; i++)
        {
            var grain = grains[i];
            Move(ref grain, dt);
            if (grain.Age < grain.Life) grains[kept++] = grain;
        }
        grains.RemoveRange(kept, grains.Count - kept);
    }

    void Move(ref Grain grain, float dt)
    {
        grain.Age += dt;
        grain.Speed += Gravity * UnitInSpace * dt;
        grain.Place += grain.Speed * dt;
        grain.Turn += grain.Spin * dt;
    }

    /// <summary>One of the node's units where the particles live.</summary>
    float UnitInSpace => Space == ParticleSpace.Node ? 1 : MathF.Sqrt(MathF.Abs(Node.ToWorld.GetDeterminant()));

    /// <param name="age">How long ago in this frame.</param>
    void Bear(float age)
    {
        var random = Engine.Loop.Random;
        var turn = (Pick(Direction) + (random.NextSingle() - 0.5f) * Spread) * MathF.PI / 180;
        var place = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Area;
        var speed = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * Pick(Speed);
        if (Space == ParticleSpace.World) (place, speed) = (Vector2.Transform(place, Node.ToWorld), Vector2.TransformNormal(speed, Node.ToWorld));
        var size = Size.To > 0 ? Pick(Size) : OwnSize;
        var grain = new Grain { Place = place, Speed = speed, Life = Pick(Life), Size = size * UnitInSpace, Spin = Pick(Spin) };
        Move(ref grain, age);
        grains.Add(grain);
    }

    float OwnSize => Sprite is null ? 0 : Math.Max(Sprite.Size.X, Sprite.Size.Y) / (Node.InCanvas ? 1 : Node.UnitsPerWorld);
}
