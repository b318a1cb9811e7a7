namespace Game;

/// <summary>Answers each tap where it falls: with a little ring of light, and with a soft refusal on a button that is off.</summary>
public sealed class TapMark : Component
{
    /// <summary>Several, since quick taps come before the light of the last one has gone.</summary>
    [Wired] Node[] marks = null!;

    int taps;

    protected override void OnUpdate(float dt)
    {
        if (!Input.Pressed) return;
        var mark = marks[taps++ % marks.Length];
        mark.Position = Node.ToLocal(Input.Position);
        foreach (var light in mark.All<Particles>()) light.Play();
        if (Input.Hits(Input.Position) is [var hit, ..] && hit.Node.Get<CustomButton>() is { Interactable: false })
            SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE01);
    }
}
