namespace Gallery;

/// <summary>How far a sound has got, how loud it is, and what it repeats.</summary>
public sealed class SoundBar : Component
{
    const float Pale = 0.35f;

    [Wired] Node groove = null!;
    [Wired] Node fill = null!;
    [Wired] Node region = null!;

    public void Show(SoundObject? sound)
    {
        groove.Alpha = sound is null ? Pale : 1;
        fill.Alpha = Pale + (1 - Pale) * (sound?.Volume ?? 0);
        Get<Slider>()!.Value = sound is null ? 0 : sound.Seconds / sound.Clip.Seconds;
        region.Visible = sound?.LoopData is { } points && points.End > points.Start;
        if (!region.Visible) return;
        var (loop, unit) = (sound!.LoopData!, Node.Size.X / sound.Clip.Seconds);
        region.Size = region.Size with { X = (loop.End - loop.Start) * unit };
        region.Position = new((loop.Start + loop.End) / 2 * unit - Node.Size.X / 2, 0);
    }
}
