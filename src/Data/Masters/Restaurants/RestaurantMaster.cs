/*
 * Describes one level of a country's restaurant: its staff, images, music and number of ordinary
 * orders. Each level is a row with its own RestaurantId, so a country with five levels has five
 * rows. Code that knows only the country and level goes through RestaurantMasterTable.
 */
using MessagePack;

namespace Data;

/// <summary>A level of a country's restaurant.</summary>
[MessagePackObject]
public sealed record RestaurantMaster
{
    [Key("restaurant_id"), MasterKey] public int RestaurantId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("country_id"), Ascending] public int CountryId { get; init; }
    /// <summary>
    /// The highest value among a country's rows is its top level, which IsMaxLevel works out, so
    /// adding a row with a higher level raises the limit.
    /// </summary>
    [Key("level")] public int Level { get; init; }
    [Key("cook_character_id")] public int CookCharacterId { get; init; }
    [Key("waiter_character_id")] public int WaiterCharacterId { get; init; }
    [Key("normal_mission_max_count")] public int NormalMissionMaxCount { get; init; }
    [Key("wall_img_id")] public int WallImgId { get; init; }
    [Key("floor_img_id")] public int FloorImgId { get; init; }
    [Key("background_img_id")] public int BackgroundImgId { get; init; }
    [Key("bgm_file")] public string? BgmFile { get; init; }
    [Key("ad_token")] public string? AdToken { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
