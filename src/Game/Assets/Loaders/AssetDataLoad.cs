/*
 * Fills address templates with ids or names and loads what lies at the resulting path. Downloaded
 * things go through Load to the current asset manager as immediate loads, some furniture pictures
 * only after a look in the catalog. Built-in templates and sounds come from Resources instead. The
 * class keeps no state and no tally, so giving a loaded asset back is up to the caller or the
 * manager. OrNothing can be put behind a load whose failure the screen can bear.
 */
using System.Globalization;
using static Data.AssetAddress;

namespace Game;

/// <summary>Turns ids into addresses and loads what lies there. A missing download fails, a missing built-in thing is null.</summary>
public static class AssetDataLoad
{
    // Puzzle
    public static Task<Sprite?> LoadTileFood(int tileId) => Load<Sprite>(TEXTURE_TILE_FOOD_PATH, tileId);
    public static Task<Sprite?> LoadTileGimmick(int tileId) => Load<Sprite>(TEXTURE_TILE_GIMMICK_PATH, tileId);
    public static Task<FieldInfo?> LoadStage(int patternId) => Load<FieldInfo>(PUZZLE_STAGE_PATH, patternId);
    /// <summary>
    /// The address has no values to fill in, so there is one such stage for all patterns.
    /// </summary>
    public static Task<FieldInfo?> LoadAddStage() => Load<FieldInfo>(PUZZLE_ADD_STAGE_PATH);
    /// <summary>
    /// The object type goes in before the id. Values fill the placeholders by position, so their
    /// order here must match the template.
    /// </summary>
    public static Task<Sprite?> LoadSkillIcon(int skillId) => Load<Sprite>(TEXTURE_SKILL_ICON_PATH, (int)ObjectType.Item, skillId);

    // Restaurant floor, pictures and cooking
    public static Task<Sprite?> LoadWallLeft(int wallImgId) => Load<Sprite>(TEXTURE_WALL_LEFT_PATH, wallImgId);
    public static Task<Sprite?> LoadWallRight(int wallImgId) => Load<Sprite>(TEXTURE_WALL_RIGHT_PATH, wallImgId);
    public static Task<Sprite?> LoadFloorLeft(int floorImgId) => Load<Sprite>(TEXTURE_FLOOR_LEFT_PATH, floorImgId);
    public static Task<Sprite?> LoadFloorRight(int floorImgId) => Load<Sprite>(TEXTURE_FLOOR_RIGHT_PATH, floorImgId);
    public static Task<Sprite?> LoadBackGroundBottomLeft(int bgImgId) => Load<Sprite>(TEXTURE_BACK_GROUND_BOTTOM_LEFT_PATH, bgImgId);
    public static Task<Sprite?> LoadBackGroundBottomRight(int bgImgId) => Load<Sprite>(TEXTURE_BACK_GROUND_BOTTOM_RIGHT_PATH, bgImgId);
    public static Task<Sprite?> LoadBackGroundTopLeft(int bgImgId) => Load<Sprite>(TEXTURE_BACK_GROUND_TOP_LEFT_PATH, bgImgId);
    public static Task<Sprite?> LoadBackGroundTopRight(int bgImgId) => Load<Sprite>(TEXTURE_BACK_GROUND_TOP_RIGHT_PATH, bgImgId);
    public static Task<Sprite?> LoadAlbumImage(int restaurantId) => Load<Sprite>(TEXTURE_ALBUM_IMAGE, restaurantId);
    public static Task<Sprite?> LoadCookingIcon(int foodId) => Load<Sprite>(TEXTURE_COOKING_PATH, foodId);

    // Restaurant furniture
    public static Task<Sprite?> LoadFurniture(int furnitureId, Direction direction) =>
        LoadIfListed(TEXTURE_FURNITURE_PATH, furnitureId, Name(direction));
    /// <summary>
    /// Asks the catalog first: a piece of furniture without a front picture gives null, with no
    /// load and no error.
    /// </summary>
    public static Task<Sprite?> LoadFurnitureFront(int furnitureId, Direction direction) =>
        LoadIfListed(TEXTURE_FURNITURE_FRONT_PATH, furnitureId, Name(direction));
    /// <summary>
    /// Not looked up first, unlike the front: an unlisted back goes to the manager as an ordinary
    /// load.
    /// </summary>
    public static Task<Sprite?> LoadFurnitureBack(int furnitureId, Direction direction) =>
        Load<Sprite>(TEXTURE_FURNITURE_BACK_PATH, furnitureId, Name(direction));
    /// <summary>
    /// The group id is the third value, after furniture and direction. A group picture that is not
    /// listed gives null; the plain furniture picture is not tried in its place.
    /// </summary>
    public static Task<Sprite?> LoadFurnitureGroup(int furnitureId, Direction direction, long groupId) =>
        LoadIfListed(TEXTURE_FURNITURE_GROUP_PATH, furnitureId, Name(direction), groupId);
    public static Task<Sprite?> LoadFurnitureGroupFront(int furnitureId, Direction direction, long groupId) =>
        LoadIfListed(TEXTURE_FURNITURE_GROUP_FRONT_PATH, furnitureId, Name(direction), groupId);
    /// <summary>
    /// Loaded without a look in the catalog, as for the back of a single piece.
    /// </summary>
    public static Task<Sprite?> LoadFurnitureGroupBack(int furnitureId, Direction direction, long groupId) =>
        Load<Sprite>(TEXTURE_FURNITURE_GROUP_BACK_PATH, furnitureId, Name(direction), groupId);
    /// <summary>
    /// T is the type the template is asked for, so it has to suit what the file holds.
    /// </summary>
    public static Task<Template<T>?> LoadRestaurantFurnitureAnimationTemplate<T>(int furnitureId, Direction direction) where T : class =>
        Load<Template<T>>(RESTAURANT_FURNITUREANIMATION_PREFAB, furnitureId, Name(direction));
    /// <summary>
    /// The address has no direction, so one custom template serves all directions of the piece.
    /// </summary>
    public static Task<Template<T>?> LoadRestaurantFurnitureAnimationCustomTemplate<T>(int furnitureId) where T : class =>
        Load<Template<T>>(RESTAURANT_FURNITUREANIMATION_CUSTOM_PREFAB, furnitureId);
    public static Task<Template<T>?> LoadRestaurantGroupFurnitureAnimationTemplate<T>(int furnitureId, Direction direction, long groupId) where T : class =>
        Load<Template<T>>(RESTAURANT_GROUP_FURNITUREANIMATION_PREFAB, furnitureId, Name(direction), groupId);
    /// <summary>
    /// Leaves the direction out as well; here the group id is the second value and not the third.
    /// </summary>
    public static Task<Template<T>?> LoadRestaurantGroupFurnitureAnimationCustomTemplate<T>(int furnitureId, long groupId) where T : class =>
        Load<Template<T>>(RESTAURANT_GROUP_FURNITUREANIMATION_CUSTOM_PREFAB, furnitureId, groupId);

    // Course map and countries
    public static Task<Sprite?> LoadCourseMap(int mapId) => Load<Sprite>(TEXTURE_MAP_PATH, mapId);
    /// <summary>
    /// Country first, then level: country 2 at level 5 fills {0} with 2 and {1} with 5.
    /// </summary>
    public static Task<Sprite?> LoadMapIcon(int countryId, int restaurantLevel) =>
        Load<Sprite>(TEXTURE_MAP_ICON_PATH, countryId, restaurantLevel);
    public static Task<Sprite?> LoadCourseIcon(int countryId) => Load<Sprite>(TEXTURE_MAP_COURSE_ICON_PATH, countryId);
    public static Task<Template<T>?> LoadCloudTemplate<T>(int countryId) where T : class =>
        Load<Template<T>>(TEXTURE_MAP_CLOUD_PREFAB_PATH, countryId);
    public static Task<Sprite?> LoadCountryIcon(int countryId) => Load<Sprite>(TEXTURE_COUNTRY_ICON_PATH, countryId);

    // Events and login bonus
    public static Task<Sprite?> LoadEventBannerIcon(int eventId) => Load<Sprite>(TEXTURE_EVENT_BANNER_PATH, eventId);
    public static Task<Template<T>?> LoadEventTopPresenter<T>(int eventId) where T : class =>
        Load<Template<T>>(EVENT_TOP_PRESENTER_PREFAB_PATH, eventId);
    public static Task<Template<T>?> LoadEventStampPerformer<T>(int eventId) where T : class =>
        Load<Template<T>>(EVENT_STAMP_PERFORMER_PATH, eventId);
    public static Task<Template<T>?> LoadLoginBonusAnimation<T>(int animationId) where T : class =>
        Load<Template<T>>(LOGIN_BONUS_ANIMATION_PATH, animationId);

    /// <summary>
    /// Only asks the catalog; nothing is fetched or opened. It builds the same address as
    /// LoadLoginBonusAnimation, so both must keep using one template.
    /// </summary>
    public static bool ExistsInLoginBonusCatalog(int animationId) =>
        AssetManager.GetAssetManager().ExistsInCatalog(Address(LOGIN_BONUS_ANIMATION_PATH, animationId));

    // Stories and tutorial
    public static Task<TalkData?> LoadStory(int storyId) => Load<TalkData>(STORY_SCENARIO_PATH, storyId);
    /// <summary>
    /// Takes a file name instead of an id, and the name goes into the address as it is.
    /// </summary>
    public static Task<Template<T>?> LoadStoryStartPerformer<T>(string performerFile) where T : class =>
        Load<Template<T>>(STORY_START_PERFORMER_PATH, performerFile);
    public static Task<Sprite?> LoadStoryBg(string performerFile) => Load<Sprite>(STORY_BG_PATH, performerFile);
    public static Task<Template<T>?> LoadOnomatopoeia<T>(int onomatopoeiaId) where T : class =>
        Load<Template<T>>(STORY_ONOMATOPOEIA_PATH, onomatopoeiaId);
    public static Task<Sprite?> LoadOnomatopoeiaSprite(int onomatopoeiaId) => Load<Sprite>(STORY_ONOMATOPOEIA_SPRITE_PATH, onomatopoeiaId);
    public static Task<Sprite?> LoadTutorialExplainImage(string imageName) => Load<Sprite>(EXPLAIN_IMAGE_PATH, imageName);

    // Icons
    public static Task<Sprite?> LoadCharacterIcon(int characterId) => Load<Sprite>(TEXTURE_CHARACTER_BODY_ICON_PATH, characterId);
    /// <summary>
    /// The id is a long, but it is written with the same plain digits as an int.
    /// </summary>
    public static Task<Sprite?> LoadCostumeIcon(long costumeId) => Load<Sprite>(TEXTURE_COSTUME_PATH, costumeId);
    public static Task<Sprite?> LoadCharacterFaceIcon(int characterId) => Load<Sprite>(TEXTURE_CHARACTER_PATH, characterId);
    public static Task<Sprite?> LoadPersonFaceIcon(int personId) => Load<Sprite>(TEXTURE_PERSON_PATH, personId);
    public static Task<Sprite?> LoadFoodIcon(int foodId) => Load<Sprite>(TEXTURE_FOOD_PATH, foodId);
    /// <summary>
    /// The type is fixed to Item here, while LoadShopIcon lets its caller choose it.
    /// </summary>
    public static Task<Sprite?> LoadItemLargeIcon(int itemId) => Load<Sprite>(TEXTURE_ITEM_LARGE_ICON_PATH, (int)ObjectType.Item, itemId);
    /// <summary>
    /// The type comes as a bare number and is not checked, so an unknown one just leads to an
    /// address where nothing lies.
    /// </summary>
    public static Task<Sprite?> LoadShopIcon(int objectType, int itemId) => Load<Sprite>(TEXTURE_SHOP_ICON_PATH, objectType, itemId);
    public static Task<Sprite?> LoadTokenLargeIcon(int tokenId) => Load<Sprite>(TEXTURE_TOKEN_LARGE_ICON_PATH, tokenId);
    public static Task<Sprite?> LoadTokenSmallIcon(int tokenId) => Load<Sprite>(TEXTURE_TOKEN_SMALL_ICON_PATH, tokenId);

    // Templates that ship with the program
    public static Task<Template<T>?> LoadTemplates<T>(string name) where T : class => BuiltIn<T>(PREFABS_PATH, name);
    /// <summary>
    /// Like the other built-in templates, this does not touch the asset manager: it needs no
    /// catalog, no download and no Unload there.
    /// </summary>
    public static Task<Template<T>?> LoadLoadingTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_LOADING_PATH, name);
    public static Task<Template<T>?> LoadTutorialTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_TUTORIAL_PATH, name);
    public static Task<Template<T>?> LoadEventTemplate<T>(string path) where T : class => BuiltIn<T>(EVENT_PREFAB_PATH, path);
    public static Task<Template<T>?> LoadExchangeDialogTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_EXCHANGE_PATH, name);
    public static Task<Template<T>?> LoadExtraDialogTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_EXTRA_PATH, name);
    public static Task<Template<T>?> LoadFanClubTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_FAN_CLUB_PATH, name);
    public static Task<Template<T>?> LoadFriendTemplate<T>(string name) where T : class => BuiltIn<T>(PREFAB_FRIEND_PATH, name);
    public static Task<Template<T>?> LoadHomeDialogTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_HOME_PATH, name);
    public static Task<Template<T>?> LoadLoginBonusTemplate<T>(string name) where T : class =>
        BuiltIn<T>(PREFAB_LOGIN_BONUS_PATH, name);
    /// <summary>
    /// The folder constant is used as a format template like the others, so the name only gets in
    /// if the constant has a placeholder for it.
    /// </summary>
    public static Task<Template<T>?> LoadRestaurantTemplate<T>(string name) where T : class =>
        BuiltIn<T>(RESTAURANT_PREFABS_FOLDER_NAME, name);
    public static Task<Template<T>?> LoadRestaurantDialogTemplate<T>(string name) where T : class =>
        BuiltIn<T>(RESTAURANT_DIALOG_PREFABS_FOLDER_NAME, name);
    public static Task<Template<T>?> LoadRestaurantTileGridsTemplate<T>(string name) where T : class =>
        BuiltIn<T>(RESTAURANT_TILEGRIDS_FOLDER_NAME, name);
    public static Task<Template<T>?> LoadRestaurantFurnitureTemplate<T>(string name) where T : class =>
        BuiltIn<T>(RESTAURANT_FURNITURE_PREFABS_FOLDER_NAME, name);
    public static Task<Template<T>?> LoadShopTemplate<T>(string name) where T : class => BuiltIn<T>(PREFAB_SHOP_PATH, name);

    // Sounds: their keys are file names whose last "." has become "_"

    public static Task<AudioClip?> LoadSoundBGM(string path, bool builtin = false) => LoadSound(SOUND_BGM_PATH, path, builtin);
    /// <summary>
    /// With builtin the clip comes from Resources and the ending is cut from the key; otherwise the
    /// key goes unchanged to the asset manager.
    /// </summary>
    public static Task<AudioClip?> LoadSoundSE(string path, bool builtin = false) => LoadSound(SOUND_SE_PATH, path, builtin);

    /// <summary>Anything by its load path.</summary>
    public static Task<T?> LoadModelData<T>(string path) where T : class => AssetManager.GetAssetManager().LoadImmediatelyAsync<T>(path);

    /// <summary>For what a screen can do without: what cannot be loaded is null and a line in the log.</summary>
    public static async Task<T?> OrNothing<T>(this Task<T> load) where T : class?
    {
        try
        {
            // Awaited inside the try, since a failed load reports its error through the task.
            // Returning the task itself would let the error pass by the catch.
            return await load;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            // Cancellation is not caught, so a caller that is being stopped still stops. Other
            // errors end here, including the one from a disposed manager.
            Log.Warning(failure.Message);
            return null;
        }
    }

    /// <summary>
    /// The invariant culture keeps addresses alike on every system, whatever its number format. A
    /// template "food/{0}" with 12 gives "food/12"; one with more placeholders than values throws a
    /// FormatException.
    /// </summary>
    internal static string Address(string template, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, template, values);

    /// <summary>
    /// Not async, because an async method cannot take a span. The address is therefore built during
    /// the call, and a template error is thrown there and not through the task.
    /// </summary>
    static Task<T?> Load<T>(string template, params ReadOnlySpan<object?> values) where T : class =>
        LoadModelData<T>(Address(template, values));

    static Task<Sprite?> LoadIfListed(string template, params ReadOnlySpan<object?> values)
    {
        // Built once, so the path looked up in the catalog is exactly the one that is loaded.
        var path = Address(template, values);
        return AssetManager.GetAssetManager().ExistsInCatalog(path) ? LoadModelData<Sprite>(path) : Task.FromResult<Sprite?>(null);
    }

    /// <summary>
    /// Resources answers directly, so the returned task is already finished. It is a task only so
    /// that callers can treat built-in and downloaded templates alike.
    /// </summary>
    static Task<Template<T>?> BuiltIn<T>(string template, string name) where T : class =>
        Task.FromResult(Resources.Template<T>(Address(template, name)));

    /// <summary>
    /// Built-in sounds are named without their ending: "step_ogg" becomes "step". A downloaded one
    /// keeps the whole key, "step_ogg".
    /// </summary>
    static Task<AudioClip?> LoadSound(string template, string key, bool builtin) => builtin
        ? Resources.Load<AudioClip>(Address(template, key.Replace("_ogg", "").Replace("_wav", "")))
        : Load<AudioClip>(template, key);

    /// <summary>
    /// Addresses hold the direction in small letters, so a member called Left would give "left".
    /// Renaming a member of Direction changes the addresses.
    /// </summary>
    static string Name(Direction direction) => direction.ToString().ToLowerInvariant();
}
