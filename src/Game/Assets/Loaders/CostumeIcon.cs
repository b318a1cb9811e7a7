using static Data.AssetAddress;

namespace Game;

/// <summary>The picture of a costume, or of somebody in what he wears.</summary>
public sealed class CostumeIcon : Component
{
    [Wired] Image iconImage = null!;
    [Setting] public Sprite? Waiting { get; set; }

    public void SetIconData(long id, ImageLoader imageLoader) => Show(AssetDataLoad.Address(TEXTURE_COSTUME_PATH, id), imageLoader);

    /// <summary>Somebody as he is seen in that country's restaurant.</summary>
    public void SetIconData(CharacterMaster person, int countryId, CostumeType role, ImageLoader imageLoader) =>
        SetIconData(person, Costumes.WornBy(UserDataCache.Instance.UserData, person.PersonId, person.CostumeId, countryId, role), imageLoader);

    /// <summary>Somebody in a costume, or in the plain clothes that everybody has of his own.</summary>
    public void SetIconData(CharacterMaster person, long costumeId, ImageLoader imageLoader)
    {
        if (costumeId == Costumes.Plain) Show(AssetDataLoad.Address(TEXTURE_CHARACTER_PLAIN_PATH, person.CharacterId), imageLoader);
        else SetIconData(costumeId, imageLoader);
    }

    void Show(string address, ImageLoader imageLoader)
    {
        imageLoader.SetLoadingWaitSprite(Waiting);
        imageLoader.CacheLoad(address, iconImage);
    }
}
