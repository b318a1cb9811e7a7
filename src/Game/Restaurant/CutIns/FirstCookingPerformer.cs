/*
 * Shows a new dish with sound, turning rays and confetti, fading in, waiting and fading out. The
 * task ends after the last fade; removing the node is left to the caller.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>A dish has been made for the first time. Ends by itself, or when it is tapped.</summary>
public sealed class FirstCookingPerformer : Component
{
    const float WaitSeconds = 3, FadeSeconds = 0.4f, TurnSeconds = 7;

    [Wired] CustomButton filter = null!;
    [Wired] Node board = null!;
    [Wired] Image dish = null!;
    [Wired] Text nameText = null!;
    [Wired] Node radial = null!;
    [Wired] Particles confetti = null!;

    bool isTapped;

    public async Task Run(int cookingId)
    {
        new ImageLoader().CacheLoad(AssetDataLoad.Address(TEXTURE_COOKING_PATH, cookingId), dish);
        if (DatabaseManager.Instance.CookingMasterTable.TryFindByCookingId(cookingId, out var master)) nameText.Value = master.Name ?? "";
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_NEWMENU);
        filter.Clicked.Add(() => isTapped = true);
        radial.TurnBy(360, TurnSeconds, Ease.Linear).Loop();
        Node.Alpha = 0;
        board.Scale = new(0.3f);
        board.ScaleTo(1, FadeSeconds, Ease.OutBack);
        await Wait.For(Node.FadeTo(1, FadeSeconds));
        confetti.Play();
        // The three seconds count from the end of the fade-in, so an untapped run lasts about 3.8
        // s.
        var end = Time.Now + WaitSeconds;
        // A tap during the fade-in is remembered and ends this wait at once, but both fades still
        // play in full.
        await Wait.Until(() => isTapped || Time.Now >= end);
        await Wait.For(Node.FadeTo(0, FadeSeconds));
    }
}
