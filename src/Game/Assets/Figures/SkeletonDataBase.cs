/*
 * Loads the picture, material, skin and description of one figure and joins them into a
 * FigureData. The constructor fixes the costume once, and each load then uses that same choice.
 */
namespace Game;

/// <summary>Loads one figure in one costume.</summary>
public abstract class SkeletonDataBase
{
    /// <summary>Every figure has this costume.</summary>
    public const long DefaultSkinId = Costumes.Plain;

    readonly SkeletonAddresses addresses;
    readonly int characterId;
    readonly long skinId;

    /// <summary>
    /// Throws before the first login, since GetAssetManager has no manager to give until then.
    /// </summary>
    private protected SkeletonDataBase(SkeletonAddresses addresses, int characterId, long skinId)
    {
        this.addresses = addresses;
        this.characterId = characterId;
        // A costume whose picture is missing from the catalog is replaced by the default one here,
        // without any notice to the caller.
        this.skinId = AssetManager.GetAssetManager().ExistsInCatalog(AssetDataLoad.Address(addresses.Picture, characterId, skinId))
            ? skinId
            : DefaultSkinId;
    }

    public async Task<FigureData> CreateSkeletonDataAsset()
    {
        var picture = await Load<Picture>(addresses.Picture);
        var material = await Load<Material>(addresses.Material);
        var skin = await Load<TextFile>(addresses.Skin);
        var description = await Load<TextFile>(addresses.Description);
        // Held until the method returns, so it spans the whole build on the thread pool.
        using var work = Loop.Work();
        return await Task.Run(() => FigureData.Create(description, skin, picture, material));
    }

    /// <summary>
    /// Expects a template; the address is made anew from it with the settled costume.
    /// </summary>
    async Task<T> Load<T>(string template) where T : class
    {
        var path = AssetDataLoad.Address(template, characterId, skinId);
        return await AssetDataLoad.LoadModelData<T>(path) ?? throw new InvalidDataException($"'{path}' is no {typeof(T).Name}.");
    }
}
