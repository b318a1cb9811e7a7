/*
 * Turns a character id and a costume id into a FigureData. The two sealed classes only choose a
 * set of address templates; the shared base settles the costume at construction, then loads the
 * four files on request and builds the figure from them. An asset manager must exist before a
 * figure object is made, because the constructor asks its catalog.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>The four files of one kind of figure.</summary>
sealed record SkeletonAddresses(string Description, string Skin, string Picture, string Material)
{
    /// <summary>
    /// The compiler can't catch a swap among four strings: the atlas text path is Skin, and the
    /// path named SKIN is the Picture.
    /// </summary>
    public static readonly SkeletonAddresses Type1 = new(
        MODEL_TYPE1_JSON_PATH, MODEL_TYPE1_ATLAS_TEXT_PATH, MODEL_TYPE1_SKIN_PATH, MODEL_TYPE1_MATERIAL_PATH);
    public static readonly SkeletonAddresses Type2 = new(
        MODEL_TYPE2_JSON_PATH, MODEL_TYPE2_ATLAS_TEXT_PATH, MODEL_TYPE2_SKIN_PATH, MODEL_TYPE2_MATERIAL_PATH);
}

/// <summary>Loads one figure in one costume.</summary>
public abstract class SkeletonDataBase
{
    /// <summary>Every figure has this costume.</summary>
    public const long DefaultSkinId = Costumes.Plain;

    /// <summary>
    /// Templates, not finished addresses; Load fills in the two ids below.
    /// </summary>
    readonly SkeletonAddresses addresses;
    readonly int characterId;
    readonly long skinId;

    /// <summary>
    /// Can be called only by subclasses in this assembly, as the type of addresses is internal.
    /// </summary>
    private protected SkeletonDataBase(SkeletonAddresses addresses, int characterId, long skinId)
    {
        this.addresses = addresses;
        this.characterId = characterId;
        // The picture alone decides: if the catalog has none for this character and costume, all
        // four files are loaded with DefaultSkinId.
        this.skinId = AssetManager.GetAssetManager().ExistsInCatalog(AssetDataLoad.Address(addresses.Picture, characterId, skinId))
            ? skinId
            : DefaultSkinId;
    }

    /// <summary>
    /// Loads one file after another, so the first that fails ends the call; only the building runs
    /// on the thread pool.
    /// </summary>
    public async Task<FigureData> CreateSkeletonDataAsset()
    {
        var picture = await Load<Picture>(addresses.Picture);
        var material = await Load<Material>(addresses.Material);
        var skin = await Load<TextFile>(addresses.Skin);
        var description = await Load<TextFile>(addresses.Description);
        using var work = Loop.Work();
        return await Task.Run(() => FigureData.Create(description, skin, picture, material));
    }

    /// <summary>
    /// A null from the loader becomes an exception naming path and type, so no half-filled figure
    /// gets built.
    /// </summary>
    async Task<T> Load<T>(string template) where T : class
    {
        var path = AssetDataLoad.Address(template, characterId, skinId);
        return await AssetDataLoad.LoadModelData<T>(path) ?? throw new InvalidDataException($"'{path}' is no {typeof(T).Name}.");
    }
}

/// <summary>A figure of the restaurant floor.</summary>
public sealed class SkeletonDataType1(int characterId, long skinId) : SkeletonDataBase(SkeletonAddresses.Type1, characterId, skinId);

/// <summary>A figure of puzzle, stories and loading screens.</summary>
public sealed class SkeletonDataType2(int characterId, long skinId) : SkeletonDataBase(SkeletonAddresses.Type2, characterId, skinId);
