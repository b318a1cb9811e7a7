namespace Game;

/// <summary>The stars of a result: those won in this play drop in one after the other.</summary>
public sealed class StarAcquisitionPerformer : Component
{
    const float Stagger = 0.15f;

    [Wired] Image[] stars = null!;
    [Wired] Image[] starEffects = null!;
    [Wired] Particles[] sparks = null!;

    /// <summary>Shows the stars held before; the new ones are still to come.</summary>
    public void Show(Stars held, Stars isNew)
    {
        bool[] all = held.ToArray(), coming = isNew.ToArray();
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Node.Alpha = all[i] && !coming[i] ? 1 : 0;
            stars[i].Node.Scale = Vector2.One;
            starEffects[i].Node.Alpha = 0;
        }
    }

    public void Run(Stars isNew)
    {
        if (isNew.IsAny) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_STAR);
        var coming = isNew.ToArray();
        float delay = 0;
        for (var i = 0; i < stars.Length; i++)
        {
            if (!coming[i]) continue;
            var (star, flash, grains) = (stars[i].Node, starEffects[i].Node, sparks[i]);
            star.Scale = new(2.3f);
            flash.Scale = Vector2.One;
            Sequence.On(this)
                .At(delay, star.FadeTo(1, 0.5f, Ease.OutSine)).At(delay, star.ScaleTo(1, 0.5f, Ease.InQuad))
                .At(delay + 0.5f, () => flash.Alpha = 1)
                .At(delay + 0.5f, grains.Play)
                .At(delay + 0.5f, flash.FadeTo(0, 0.5f)).At(delay + 0.5f, flash.ScaleTo(2.5f, 0.5f))
                .At(delay + 0.5f, star.ScaleTo(1.3f, 0.1f)).At(delay + 0.6f, star.ScaleTo(1, 0.2f));
            delay += Stagger;
        }
    }
}
