/*
 * Maps a gimmick type to its texts and to the name of its tutorial. Names and descriptions take
 * two steps: the type picks a key, and GetText looks that key up in the master table. The tutorial
 * name is returned directly, without a lookup.
 */
namespace Game;

/// <summary>What the player reads about a kind of gimmick.</summary>
public static class GimmickTypeExtensions
{
    /// <summary>
    /// A type that is not listed uses the key "None", so the player reads that row's value, or the
    /// word "None" itself if there is no such row.
    /// </summary>
    public static string? GetGimmickName(this GimmickType type) => GetText(type switch
    {
        GimmickType.Line => UserDefineMasterTable.GIMMICK_NAME_LINE,
        GimmickType.BeltConveyor => UserDefineMasterTable.GIMMICK_NAME_BELTCONVEYOR,
        GimmickType.PelloWind => UserDefineMasterTable.GIMMICK_NAME_PELLOWIND,
        GimmickType.FoodBox => UserDefineMasterTable.GIMMICK_NAME_FOODBOX,
        _ => nameof(GimmickType.None)
    });

    /// <summary>
    /// Unlisted types share the key "None" with GetGimmickName, so both give the same text for
    /// them. A new gimmick needs its case in each switch.
    /// </summary>
    public static string? GetGimmickDescription(this GimmickType type) => GetText(type switch
    {
        GimmickType.Line => UserDefineMasterTable.GIMMICK_DESCRIPTION_LINE,
        GimmickType.BeltConveyor => UserDefineMasterTable.GIMMICK_DESCRIPTION_BELTCONVEYOR,
        GimmickType.PelloWind => UserDefineMasterTable.GIMMICK_DESCRIPTION_PELLOWIND,
        GimmickType.FoodBox => UserDefineMasterTable.GIMMICK_DESCRIPTION_FOODBOX,
        _ => nameof(GimmickType.None)
    });

    /// <summary>The explanation that comes when the player first meets it; unknown kinds have none.</summary>
    public static string? GetSubTutorialName(this GimmickType type) => type switch
    {
        GimmickType.Line => PreferencesDefine.SUB_TUTORIAL_PUZZLE_LINE,
        GimmickType.BeltConveyor => PreferencesDefine.SUB_TUTORIAL_PUZZLE_BELTCONVEYOR,
        GimmickType.PelloWind => PreferencesDefine.SUB_TUTORIAL_PUZZLE_PELLOWIND,
        GimmickType.FoodBox => PreferencesDefine.SUB_TUTORIAL_PUZZLE_BOX,
        _ => null,
    };

    /// <summary>
    /// Falls back to the key, which keeps a missing row visible on screen; null can come only from
    /// a row whose value is null.
    /// </summary>
    static string? GetText(string key) =>
        DatabaseManager.Instance.UserDefineMasterTable.TryFindByDefineKey(key, out var row) ? row.Value : key;
}
