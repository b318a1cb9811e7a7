using static Data.AssetAddress;

namespace Game;

/// <summary>The picture of a costume.</summary>
public sealed class CostumeIcon : Component
{
    [Wired] Image iconImage = null!;
    [Setting] public Sprite? Waiting { get; set; }

    public void SetIconData(long id, ImageLoader imageLoader)
    {
        imageLoader.SetLoadingWaitSprite(Waiting);
        imageLoader.CacheLoad(AssetDataLoad.Address(TEXTURE_COSTUME_PATH, id), iconImage);
    }
}
