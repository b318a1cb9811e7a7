/*
 * Holds format strings that become load paths once their holes are filled as string.Format does
 * it. A load path is the path below the content folder with the file's last dot turned into an
 * underscore, as AssetTargetInfo.ToLoadPath does it: tile_12.png is asked for as tile_12_png. What
 * a numbered hole stands for differs between templates, so check the argument order before
 * swapping one for another. Being constants, the texts are copied into assemblies that use them,
 * which must be rebuilt after a change.
 */
namespace Data;

/// <summary>
/// The address templates by which the game asks for its assets. {0}, {1} and {2} take ids in plain digits
/// and directions in lower case.
/// </summary>
public static class AssetAddress
{
    public const string TEXTURE_TILE_FOOD_PATH = "Puzzle/Tiles/tile_{0}_png";
    /// <summary>
    /// Shares its folder with the food tiles; only the file prefix keeps tile_5 and gimmicktile_5
    /// apart.
    /// </summary>
    public const string TEXTURE_TILE_GIMMICK_PATH = "Puzzle/Tiles/gimmicktile_{0}_png";
    public const string PUZZLE_STAGE_PATH = "Puzzle/StageData/Stage_{0}_asset";
    /// <summary>
    /// Has no hole, so it is a complete load path, and formatting it changes nothing.
    /// </summary>
    public const string PUZZLE_ADD_STAGE_PATH = "Puzzle/StageData/Stage_AddBase_asset";
    /// <summary>
    /// Same text as TEXTURE_ITEM_LARGE_ICON_PATH; change both if they are to go on naming the same
    /// files.
    /// </summary>
    public const string TEXTURE_SKILL_ICON_PATH = "Items/large_{0}_{1}_png";

    /// <summary>
    /// Walls and floors have the side in the text, so the side is chosen by choosing the constant.
    /// </summary>
    public const string TEXTURE_WALL_LEFT_PATH = "Restaurant/Walls/wall_{0}_left_png";
    public const string TEXTURE_WALL_RIGHT_PATH = "Restaurant/Walls/wall_{0}_right_png";
    public const string TEXTURE_FLOOR_LEFT_PATH = "Restaurant/Floors/floor_{0}_left_png";
    public const string TEXTURE_FLOOR_RIGHT_PATH = "Restaurant/Floors/floor_{0}_right_png";
    /// <summary>
    /// One argument fills both holes: 3 gives Restaurant/BackGrounds/3/restaurant_3_bl_jpg. The
    /// four corners differ only in bl, br, tl and tr.
    /// </summary>
    public const string TEXTURE_BACK_GROUND_BOTTOM_LEFT_PATH = "Restaurant/BackGrounds/{0}/restaurant_{0}_bl_jpg";
    public const string TEXTURE_BACK_GROUND_BOTTOM_RIGHT_PATH = "Restaurant/BackGrounds/{0}/restaurant_{0}_br_jpg";
    public const string TEXTURE_BACK_GROUND_TOP_LEFT_PATH = "Restaurant/BackGrounds/{0}/restaurant_{0}_tl_jpg";
    public const string TEXTURE_BACK_GROUND_TOP_RIGHT_PATH = "Restaurant/BackGrounds/{0}/restaurant_{0}_tr_jpg";
    public const string TEXTURE_ALBUM_IMAGE = "Restaurant/Album/{0}/restaurant_{0}_png";
    public const string TEXTURE_COOKING_PATH = "Cookings/cooking_{0}_png";

    /// <summary>
    /// Here the direction is an argument and names a folder: 12 and "left" give
    /// Restaurant/Furnitures/furniture_12/left/furniture_12_png.
    /// </summary>
    public const string TEXTURE_FURNITURE_PATH = "Restaurant/Furnitures/furniture_{0}/{1}/furniture_{0}_png";
    public const string TEXTURE_FURNITURE_FRONT_PATH = "Restaurant/Furnitures/furniture_{0}/{1}/furniture_{0}_front_png";
    public const string TEXTURE_FURNITURE_BACK_PATH = "Restaurant/Furnitures/furniture_{0}/{1}/furniture_{0}_back_png";
    /// <summary>
    /// The holes do not stand in numeric order: {2} is the group and comes before the direction
    /// {1}. The arguments 12, "left", 3 give
    /// furniture_12/furnitureGroup_3/left/furnitureGroup_3_png below Restaurant/Furnitures.
    /// </summary>
    public const string TEXTURE_FURNITURE_GROUP_PATH = "Restaurant/Furnitures/furniture_{0}/furnitureGroup_{2}/{1}/furnitureGroup_{2}_png";
    public const string TEXTURE_FURNITURE_GROUP_FRONT_PATH = "Restaurant/Furnitures/furniture_{0}/furnitureGroup_{2}/{1}/furnitureGroup_{2}_front_png";
    public const string TEXTURE_FURNITURE_GROUP_BACK_PATH = "Restaurant/Furnitures/furniture_{0}/furnitureGroup_{2}/{1}/furnitureGroup_{2}_back_png";
    public const string RESTAURANT_FURNITUREANIMATION_PREFAB = "Restaurant/Furnitures/furniture_{0}/{1}/furnitureAnimationIdle/furnitureAnimationIdle_{0}_prefab";
    /// <summary>
    /// The custom animation has no direction folder and needs only the furniture id.
    /// </summary>
    public const string RESTAURANT_FURNITUREANIMATION_CUSTOM_PREFAB = "Restaurant/Furnitures/furniture_{0}/furnitureAnimation/furnitureAnimationIdle_{0}_prefab";
    /// <summary>
    /// The file is named after the group {2}, not after the furniture {0}.
    /// </summary>
    public const string RESTAURANT_GROUP_FURNITUREANIMATION_PREFAB = "Restaurant/Furnitures/furniture_{0}/furnitureGroup_{2}/{1}/furnitureAnimationIdle/furnitureAnimationIdle_{2}_prefab";
    /// <summary>
    /// Without a direction the group moves up to {1}. Arguments in the order of the template above
    /// would put the direction where the group belongs.
    /// </summary>
    public const string RESTAURANT_GROUP_FURNITUREANIMATION_CUSTOM_PREFAB = "Restaurant/Furnitures/furniture_{0}/furnitureGroup_{1}/furnitureAnimation/furnitureAnimationIdle_{1}_prefab";

    public const string TEXTURE_MAP_PATH = "Map/Bg/map_{0}_png";
    /// <summary>
    /// The country id is in the folder and again in the file name: 2 and 5 give
    /// Country/Country_2/Restaurant/restaurant_2_5_png.
    /// </summary>
    public const string TEXTURE_MAP_ICON_PATH = "Country/Country_{0}/Restaurant/restaurant_{0}_{1}_png";
    /// <summary>
    /// The single argument is the number in the country folder too, not a separate course id.
    /// </summary>
    public const string TEXTURE_MAP_COURSE_ICON_PATH = "Country/Country_{0}/Icon/course_{0}_png";
    public const string TEXTURE_MAP_CLOUD_PREFAB_PATH = "Country/Country_{0}/Cloud/cloud_{0}_prefab";
    public const string TEXTURE_COUNTRY_ICON_PATH = "Country/country_icon_{0}_png";

    public const string TEXTURE_EVENT_BANNER_PATH = "Events/{0}/banner_{0}_png";
    /// <summary>
    /// Only the folder depends on the id; the file name is the same for each event.
    /// </summary>
    public const string EVENT_TOP_PRESENTER_PREFAB_PATH = "Events/{0}/Top/EventTopPresenter_prefab";
    public const string EVENT_STAMP_PERFORMER_PATH = "Events/{0}/Top/Effect/EventStampPerformer_prefab";
    public const string LOGIN_BONUS_ANIMATION_PATH = "LoginBonus/animations/{0}/animation_{0}_prefab";

    public const string STORY_SCENARIO_PATH = "Stories/Scenario/scenario_{0}_asset";
    public const string STORY_START_PERFORMER_PATH = "Stories/Performer/{0}/story_start_prefab";
    public const string STORY_BG_PATH = "Stories/Performer/{0}/bg_png";
    /// <summary>
    /// The first "prefab" belongs to the file name and the last is the former extension, so both
    /// are needed.
    /// </summary>
    public const string STORY_ONOMATOPOEIA_PATH = "Stories/Onomatopoeia/{0}/onomatopoeia_prefab_{0}_prefab";
    public const string STORY_ONOMATOPOEIA_SPRITE_PATH = "Stories/Onomatopoeia/{0}/onomatopoeia_{0}_png";
    public const string EXPLAIN_IMAGE_PATH = "Tutorial/{0}_png";

    /// <summary>
    /// Same text as TEXTURE_COSTUME_PATH, so the argument is the number of a costume folder.
    /// </summary>
    public const string TEXTURE_CHARACTER_BODY_ICON_PATH = "Costumes/{0}/costume_{0}_png";
    public const string TEXTURE_COSTUME_PATH = "Costumes/{0}/costume_{0}_png";
    /// <summary>Somebody in plain clothes, of which there is no costume.</summary>
    public const string TEXTURE_CHARACTER_PLAIN_PATH = "Characters/{0}/body_{0}_png";
    /// <summary>
    /// Yields the skillIcon file; the body picture in the same folder has its own template above.
    /// </summary>
    public const string TEXTURE_CHARACTER_PATH = "Characters/{0}/skillIcon_{0}_png";
    public const string TEXTURE_PERSON_PATH = "Persons/{0}/faceicon_{0}_png";
    public const string TEXTURE_FOOD_PATH = "Foods/food_{0}_png";
    public const string TEXTURE_ITEM_LARGE_ICON_PATH = "Items/large_{0}_{1}_png";
    public const string TEXTURE_SHOP_ICON_PATH = "Shops/large_{0}_{1}_png";
    public const string TEXTURE_TOKEN_LARGE_ICON_PATH = "Token/large_token_{0}_png";
    public const string TEXTURE_TOKEN_SMALL_ICON_PATH = "Token/token_{0}_png";

    /// <summary>
    /// The sound templates add no type ending, so the argument must bring whatever ending the load
    /// path has.
    /// </summary>
    public const string SOUND_BGM_PATH = "Sound/BGM/{0}";
    public const string SOUND_SE_PATH = "Sound/SE/{0}";

    /// <summary>
    /// In this group {0} takes a whole name, not an id. No "_prefab" is added, so for a prefab file
    /// the argument has to end in it.
    /// </summary>
    public const string PREFABS_PATH = "Prefabs/{0}";
    public const string PREFAB_LOADING_PATH = "Loader/Prefabs/{0}";
    public const string PREFAB_TUTORIAL_PATH = "Tutorial/Prefabs/{0}";
    /// <summary>
    /// "Prefab" is a fixed folder here, where the event templates further up have the event id.
    /// </summary>
    public const string EVENT_PREFAB_PATH = "Events/Prefab/{0}";
    public const string PREFAB_EXCHANGE_PATH = "Exchange/Prefabs/Dialog/{0}";
    public const string PREFAB_EXTRA_PATH = "Extra/Prefabs/Dialog/{0}";
    public const string PREFAB_FAN_CLUB_PATH = "FanClub/Prefabs/{0}";
    public const string PREFAB_FRIEND_PATH = "Friend/Prefabs/{0}";
    public const string PREFAB_HOME_PATH = "Home/Prefabs/Dialog/{0}";
    public const string PREFAB_LOGIN_BONUS_PATH = "LoginBonus/Prefabs/{0}";
    /// <summary>
    /// A template in spite of its name: {0} takes the entry inside the folder.
    /// </summary>
    public const string RESTAURANT_PREFABS_FOLDER_NAME = "Restaurant/Prefabs/{0}";
    public const string RESTAURANT_DIALOG_PREFABS_FOLDER_NAME = "Restaurant/Prefabs/Dialog/{0}";
    public const string RESTAURANT_TILEGRIDS_FOLDER_NAME = "Restaurant/TileGrids/{0}";
    public const string RESTAURANT_FURNITURE_PREFABS_FOLDER_NAME = "Restaurant/Prefabs/Furnitures/{0}";
    public const string PREFAB_SHOP_PATH = "Shop/Prefabs/{0}";

    public const string MODEL_TYPE1_JSON_PATH = "Characters/{0}/ModelsType1/type1_{0}_json";
    /// <summary>
    /// {0} is the character and {1} the skin folder. The file names are fixed, so skins differ only
    /// by folder.
    /// </summary>
    public const string MODEL_TYPE1_SKIN_PATH = "Characters/{0}/ModelsType1/Skin/{1}/skin_png";
    /// <summary>
    /// Keeps its dot because only the last one is replaced: skin.atlas.txt becomes skin.atlas_txt.
    /// </summary>
    public const string MODEL_TYPE1_ATLAS_TEXT_PATH = "Characters/{0}/ModelsType1/Skin/{1}/skin.atlas_txt";
    public const string MODEL_TYPE1_MATERIAL_PATH = "Characters/{0}/ModelsType1/Skin/{1}/skin_Material_mat";
    public const string MODEL_TYPE2_JSON_PATH = "Characters/{0}/ModelsType2/type2_{0}_json";
    public const string MODEL_TYPE2_SKIN_PATH = "Characters/{0}/ModelsType2/Skin/{1}/skin_png";
    public const string MODEL_TYPE2_ATLAS_TEXT_PATH = "Characters/{0}/ModelsType2/Skin/{1}/skin.atlas_txt";
    public const string MODEL_TYPE2_MATERIAL_PATH = "Characters/{0}/ModelsType2/Skin/{1}/skin_Material_mat";
    /// <summary>
    /// Complete as it stands, with no character or cooking id to fill in.
    /// </summary>
    public const string MODEL_COOKING_EFFECT = "Restaurant/CookingEffect/CookingEffect_SkeletonData_asset";
}
