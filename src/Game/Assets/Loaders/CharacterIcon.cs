/*
 * Turns the person's id into an address and lets the given loader fill the wired image. The
 * waiting sprite goes in first because CacheLoad may show it at once.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>The face of a person.</summary>
public sealed class CharacterIcon : Component
{
    [Wired] Image iconImage = null!;
    [Setting] public Sprite? Waiting { get; set; }

    public void SetIconData(int id, ImageLoader imageLoader)
    {
        imageLoader.SetLoadingWaitSprite(Waiting);
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_PERSON_PATH, id), iconImage);
    }
}
