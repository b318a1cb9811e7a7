/*
 * Indexes the groups and their sounds for lookup by type and name. OnLoaded fills both
 * dictionaries from Groups, and the static getters read them through Instance, giving null when
 * there is no instance or no entry. ApplySetting runs after loading and again when a
 * GroupedSoundManager is created, so the limits arrive whichever of the two comes first.
 */
namespace Gallery;

/// <summary>The known sounds, group by group.</summary>
public sealed class SoundSetting : BrisolenSettingsAsset<SoundSetting>
{
    readonly Dictionary<string, SoundGroupData> groupOfType = [];
    readonly Dictionary<(string Type, string Name), SoundData> soundOfName = [];

    public SoundGroupData[] Groups { get; set; } = [];

    public static IEnumerable<string> GroupNames => Instance?.Groups.Select(static group => group.Type) ?? [];

    public static SoundGroupData? GetGroupData(string soundType) => Instance?.groupOfType.GetValueOrDefault(soundType);

    public static SoundData? GetSoundData(string soundType, string soundName) => Instance?.soundOfName.GetValueOrDefault((soundType, soundName));

    /// <summary>Tells the players how many sounds of their group may play.</summary>
    public void ApplySetting()
    {
        if (GroupedSoundManager.Instance is not { } manager) return;
        // A limit of 0 is not passed on, so the player keeps the one it has.
        foreach (var group in groupOfType.Values)
            if (group.SoundLimit > 0) manager.GetPlayer(group.Type).SoundLimit = group.SoundLimit;
    }

    protected override void OnLoaded()
    {
        foreach (var group in Groups)
        {
            // The first group of a type wins; a later one is skipped together with its sounds.
            if (!groupOfType.TryAdd(group.Type, group))
            {
                Log.Warning($"重複したサウンドグループ名が存在します。name={group.Type}");
                continue;
            }
            // Entries without a name are left out silently. The key holds the type too, so two
            // groups may use the same sound name.
            foreach (var sound in group.Sounds)
                if (sound.SoundName.Length > 0 && !soundOfName.TryAdd((group.Type, sound.SoundName), sound))
                    Log.Warning($"重複したサウンド名が存在します。type={group.Type} name={sound.SoundName}");
        }
        ApplySetting();
    }

    public sealed class SoundGroupData
    {
        public string Type { get; set; } = "";

        /// <summary>Stands before the names of files that are loaded.</summary>
        public string ResourceDirectory { get; set; } = "";
        public int Priority { get; set; } = GroupedSoundManager.LowestPriority;

        /// <summary>So many play at once; 0 for any number.</summary>
        public int SoundLimit { get; set; }
        public SoundData[] Sounds { get; set; } = [];
    }
}
