namespace Gallery;

/// <summary>Names, types and meanings of the values in <see cref="RuntimeValue"/>.</summary>
public sealed class RuntimeValueSetting : BrisolenSettingsAsset<RuntimeValueSetting>
{
    public enum ValueType { Int, Float, String, Bool, Enum, Object }

    static readonly ValueData[] BuiltInValues =
    [
        new() { Id = -1, Name = "Device", Type = ValueType.Enum, Description = "実行中のプラットフォームです。", EnumList = ["PC", "ANDROID", "IOS"] },
        new()
        {
            Id = -2, Name = "Version", Type = ValueType.Int,
            Description = "アプリバージョンの各要素が3桁毎に設定された値です。\nバージョンが「1.2.3」の場合は「1002003」になります。",
        },
    ];

    /// <summary>Those of the game.</summary>
    public ValueData[] Values { get; init; } = [];

    static ValueData[] OfGame => Instance?.Values ?? [];

    public static ValueData? Find(int id) => Find(value => value.Id == id);
    public static ValueData? Find(string name) => Find(value => value.Name == name);
    public static bool Contains(string name) => Find(name) is not null;
    public static int Convert(string name) => Find(name)?.Id ?? RuntimeValue.Keys.Unknown;
    public static string? Convert(int id) => Find(id)?.Name;

    /// <summary>The game's own values of these types; of all without one.</summary>
    public static int[] GetTypeKeys(params ReadOnlySpan<ValueType> types)
    {
        var keys = new List<int>();
        foreach (var value in OfGame)
            if (types.IsEmpty || types.Contains(value.Type)) keys.Add(value.Id);
        return [.. keys];
    }

    static ValueData? Find(Predicate<ValueData> isWanted) => Array.Find(BuiltInValues, isWanted) ?? Array.Find(OfGame, isWanted);

    public sealed record ValueData
    {
        public int Id { get; init; }
        public string Name { get; init; } = "";
        public ValueType Type { get; init; }
        public string Description { get; init; } = "";

        /// <summary>What its numbers mean, for an enumeration.</summary>
        public string[] EnumList { get; init; } = [];
    }
}
