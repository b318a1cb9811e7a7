/*
 * Changes the look of its node's graphic when Show is called, which SelectableSyncGraphics does
 * for the states its button reports. Transition chooses the means: a tint that runs over
 * FadeDuration, an exchanged sprite, or nothing at all.
 */
namespace Gallery;

/// <summary>How the graphic on its node looks in each state of a button.</summary>
public sealed class SyncGraphic : Component
{
    public enum TransitionType { None, ColorTint, SpriteSwap }

    [Setting] public TransitionType Transition { get; set; } = TransitionType.ColorTint;
    [Setting] public Color NormalColor { get; set; } = Color.White;
    [Setting] public Color HighlightedColor { get; set; } = Color.White;
    [Setting] public Color PressedColor { get; set; } = Color.White;
    [Setting] public Color DisabledColor { get; set; } = Color.White;
    [Setting] public float FadeDuration { get; set; } = 0.1f;
    [Setting] public Sprite? HighlightedSprite { get; set; }
    [Setting] public Sprite? PressedSprite { get; set; }
    [Setting] public Sprite? DisabledSprite { get; set; }

    public void Show(ButtonState state)
    {
        if (Transition == TransitionType.ColorTint) Get<Graphic>()?.TintTo(ColorOf(state), FadeDuration).RealTime();
        // Needs an Image, where the tint makes do with any Graphic. A state without a sprite
        // yields null, which clears the override left by the state before.
        if (Transition == TransitionType.SpriteSwap && Get<Image>() is { } image) image.OverrideSprite = SpriteOf(state);
    }

    /// <summary>
    /// A state that has no color of its own here falls back to NormalColor.
    /// </summary>
    Color ColorOf(ButtonState state) => state switch
    {
        ButtonState.Hover => HighlightedColor,
        ButtonState.Pressed => PressedColor,
        ButtonState.Disabled => DisabledColor,
        _ => NormalColor,
    };

    /// <summary>Null: the image's own.</summary>
    Sprite? SpriteOf(ButtonState state) => state switch
    {
        ButtonState.Hover => HighlightedSprite,
        ButtonState.Pressed => PressedSprite,
        ButtonState.Disabled => DisabledSprite,
        _ => null,
    };
}
