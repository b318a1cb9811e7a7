/*
 * Keeps the address templates of both kinds of figure, to be filled in with character and costume.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>The four files of one kind of figure.</summary>
sealed record SkeletonAddresses(string Description, string Skin, string Picture, string Material)
{
    /// <summary>
    /// All four are strings, so order matters: the atlas text goes in as Skin, the skin path as
    /// Picture.
    /// </summary>
    public static readonly SkeletonAddresses Type1 = new(
        MODEL_TYPE1_JSON_PATH, MODEL_TYPE1_ATLAS_TEXT_PATH, MODEL_TYPE1_SKIN_PATH, MODEL_TYPE1_MATERIAL_PATH);
    public static readonly SkeletonAddresses Type2 = new(
        MODEL_TYPE2_JSON_PATH, MODEL_TYPE2_ATLAS_TEXT_PATH, MODEL_TYPE2_SKIN_PATH, MODEL_TYPE2_MATERIAL_PATH);
}
