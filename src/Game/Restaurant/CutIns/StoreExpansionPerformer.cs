namespace Game;

/// <summary>The house has grown: behind a cover the new room is built, then its picture shows until the player taps it.</summary>
public sealed class StoreExpansionPerformer : Component
{
    const float FadeSeconds = 0.15f, EndSeconds = 0.4f;

    [Wired] Node fade = null!;
    [Wired] Node baseObject = null!;
    [Wired] CustomButton backGroundButton = null!;
    [Wired] Animator arrival = null!;
    [Wired] Image store = null!;
    [Wired] Text nameText = null!;
    [Wired] Text levelText = null!;
    [Wired] Node radial = null!;
    [Wired] Particles[] confetti = null!;

    bool isTapped;

    protected override void OnCreate()
    {
        fade.Alpha = 0;
        baseObject.Visible = false;
        backGroundButton.OnClick(() => isTapped = true);
    }

    public Task FadeOut() => Wait.For(fade.FadeTo(1, FadeSeconds));

    public Task FadeIn() => Wait.For(fade.FadeTo(0, FadeSeconds));

    /// <summary>Ends with the player's tap.</summary>
    public async Task Run(Sprite storeSprite, string name, int level)
    {
        store.Sprite = storeSprite;
        nameText.Value = name;
        levelText.Value = $"{level}";
        baseObject.Visible = true;
        radial.TurnBy(360, 7, Ease.Linear).Loop();
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_EXPANSION);
        foreach (var scraps in confetti) scraps.Play();
        await Wait.For(arrival.Play("arrive"));
        isTapped = false;
        await Wait.Until(() => isTapped);
        await Wait.For(baseObject.FadeTo(0, EndSeconds));
        baseObject.Visible = false;
    }
}
