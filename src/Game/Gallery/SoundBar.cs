using Brisolen.Sound;

namespace Gallery;

/// <summary>How far a sound has got, how loud it is, and what it repeats.</summary>
public sealed class SoundBar : Component
{
    const float Quietest = 0.3f;

    [Wired] Node region = null!;

    public void Show(SoundObject? sound)
    {
        Node.Alpha = Quietest + (1 - Quietest) * (sound?.Volume ?? 0);
        Get<Slider>()!.Value = sound is null ? 0 : sound.Seconds / sound.Clip.Seconds;
        region.Visible = sound?.LoopData is { } points && points.End > points.Start;
        if (!region.Visible) return;
        var (loop, unit) = (sound!.LoopData!, Node.Size.X / sound.Clip.Seconds);
        region.Size = region.Size with { X = (loop.End - loop.Start) * unit };
        region.Position = new((loop.Start + loop.End) / 2 * unit - Node.Size.X / 2, 0);
    }
}
