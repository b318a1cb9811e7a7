using SkiaSharp;

namespace Engine;

/// <summary>A living figure, in a canvas or in the world. Its art faces left.</summary>
public class Figure : Graphic
{
    const float BlendSeconds = 0.1f;

    readonly List<FigureSlice> slices = [];
    readonly Dictionary<string, Bone> bones = [];
    FigureAnimation? animation;
    FigurePose? pose;
    FigurePose? left;
    string? prefix;
    double time;
    float blended;
    bool isDrawn;
    bool isThrough;

    public Figure() => slices.Add(new(this));

    /// <summary>Another skeleton or costume stands still until <see cref="Play"/> is called.</summary>
    public FigureData? Data
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            value?.Picture.Wake();
            if (value?.Material is { } material) Material = material;
            pose = value is null ? null : new(value);
            left = null;
            Clear();
            Cut();
        }
    }

    public string? Animation => animation?.Name;
    public bool Loops { get; private set; }

    /// <summary>0 stands still.</summary>
    [Setting] public float Speed { get; set; } = 1;

    /// <summary>Mirrored left to right.</summary>
    [Setting] public bool Flip { get; set; }

    /// <summary>The animation has played through once, or none plays; false while hidden.</summary>
    public bool IsFinished => Node.IsShown && (animation is null || isThrough);

    /// <summary>The parts that are drawn by themselves, back to front; one as long as the figure is whole.</summary>
    public IReadOnlyList<FigureSlice> Slices => slices;

    /// <summary>An unknown name changes nothing.</summary>
    /// <returns>Whether there is such an animation.</returns>
    public bool Play(string name, bool loop = true)
    {
        if (Data?.Find(name) is not { } next) return false;
        // A figure that nobody has seen yet has nothing to blend from.
        left = isDrawn ? Pose!.Copy() : null;
        (animation, Loops, time, blended, isThrough) = (next, loop, 0, 0, false);
        Show();
        return true;
    }

    /// <summary>Back to how it was drawn.</summary>
    public void Clear()
    {
        (animation, left, Loops) = (null, null, false);
        Show();
    }

    public Bone? Bone(string name)
    {
        if (Data is null || Data.IndexOfBone(name) is not (>= 0 and var index)) return null;
        if (!bones.TryGetValue(name, out var bone)) bones[name] = bone = new(this, name);
        bone.Index = index;
        return bone;
    }

    /// <summary>Begins a new slice at each slot whose name begins so.</summary>
    public void Split(string prefix)
    {
        this.prefix = prefix;
        Cut();
    }

    internal FigurePose? Pose => pose;

    internal override Picture? Picture => Data?.Picture;

    /// <summary>From the figure's own units to its node's.</summary>
    internal Matrix3x2 ToNode
    {
        get
        {
            var unit = (Data?.Scale ?? 1) / (Node.InCanvas ? 1 : Node.UnitsPerWorld);
            return Matrix3x2.CreateScale(Flip ? -unit : unit, unit);
        }
    }

    internal override void OnAnimate(float dt)
    {
        if (animation is null || Speed == 0) return;
        time += dt * Speed;
        blended += dt;
        if (time >= animation.Length) isThrough = true;
        Show();
    }

    internal override void Draw(Painter painter)
    {
        foreach (var slice in slices) slice.Draw(painter);
    }

    internal override void AddTo(DrawList list)
    {
        foreach (var slice in slices) list.Add(slice, slice.Layer ?? Node.Layer, slice.Order ?? Node.Order);
    }

    internal void DrawSlots(Painter painter, FigureSlice slice)
    {
        if (Data is null) return;
        isDrawn = true;
        painter.Draw(slice, ToNode * Node.ToScreen);
    }

    internal void PaintSlots(Painter painter, int first, int end, in Matrix3x2 toScreen)
    {
        var effect = Effect;
        for (var i = first; i < end; i++)
        {
            if (pose!.Region(i) is not { } region || pose.Alpha(i) is not (> 0 and var alpha)) continue;
            painter.Place(pose.SlotToFigure(i) * toScreen);
            painter.Draw(Data!.Picture, region.Source, region.Target, effect with { Factor = effect.Factor with { W = effect.Factor.W * alpha } }, isSoft: true);
        }
    }

    /// <summary>In pixels.</summary>
    internal SKRect AreaOf(Painter painter, int first, int end, in Matrix3x2 toScreen)
    {
        var area = SKRect.Empty;
        for (var i = first; i < end; i++)
        {
            if (pose!.Region(i) is not { } region) continue;
            painter.Place(pose.SlotToFigure(i) * toScreen);
            var part = painter.ToPixels(region.Target);
            area = area.IsEmpty ? part : SKRect.Union(area, part);
        }
        return area;
    }

    void Show()
    {
        if (pose is null) return;
        pose.Reset();
        if (animation is not null)
        {
            var now = Loops && animation.Length > 0 ? time % animation.Length : Math.Min(time, animation.Length);
            animation.Apply(pose, (float)now);
        }
        if (left is not null && blended < BlendSeconds) pose.Blend(left, 1 - blended / BlendSeconds);
        pose.Place();
    }

    void Cut()
    {
        var count = 1;
        slices[0].First = 0;
        for (var i = 0; i < Data?.Slots.Length; i++)
        {
            if (i == 0 || prefix is null || !Data.Slots[i].Name.StartsWith(prefix, StringComparison.Ordinal)) continue;
            if (slices.Count == count) slices.Add(new(this));
            slices[count - 1].End = i;
            slices[count++].First = i;
        }
        slices[count - 1].End = Data?.Slots.Length ?? 0;
        slices.RemoveRange(count, slices.Count - count);
        if (Node is not null) Node.World.DrawVersion++;
    }
}
