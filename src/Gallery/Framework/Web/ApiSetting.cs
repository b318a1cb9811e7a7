namespace Gallery;

/// <summary>Canned replies by the names of requests.</summary>
public sealed class ApiSetting : BrisolenSettingsAsset<ApiSetting>
{
    public Option[] Options { get; set; } = [];

    /// <summary>Whether the canned reply takes the place of the server's.</summary>
    public static bool IsDummy(string api) => Find(api) is { Dummy: true };

    /// <param name="param">What the converter of the reply makes use of.</param>
    public static string GetData(string api, object? param = null)
    {
        if (Find(api) is not { } option) return "";
        try
        {
            if (SystemUtility.GetType(option.Script) is { } converter)
                return ((IConverter)Activator.CreateInstance(converter)!).GetData(option.Data, param);
            Log.Warning($"{api}: there is no converter \"{option.Script}\".");
        }
        catch (Exception failure)
        {
            Log.Warning($"{api}: {failure.Message}");
        }
        return option.Data.FirstOrDefault() ?? "";
    }

    static Option? Find(string api) => Instance?.Options.FirstOrDefault(option => option.Api == api);

    /// <summary>Makes one reply of the canned texts.</summary>
    public interface IConverter
    {
        string GetData(IReadOnlyList<string> data, object? param);
    }

    public sealed class Option
    {
        public string Api { get; set; } = "";
        public bool Dummy { get; set; }
        public string[] Data { get; set; } = [];

        /// <summary>The class that converts the texts.</summary>
        public string Script { get; set; } = "";
    }
}
