using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gallery;

/// <summary>One sound of a group.</summary>
public sealed class SoundData
{
    public enum DataType
    {
        /// <summary>The clip itself.</summary>
        Reference,

        /// <summary>Loaded by file name when it is played.</summary>
        Resource,

        /// <summary>A cue sheet's entry: nothing plays it.</summary>
        ACB,
    }

    public DataType Type { get; set; }

    [JsonConverter(typeof(ClipByName))]
    public AudioClip? Clip { get; set; }
    public string FileName { get; set; } = "";
    public bool IsLoop { get; set; }
    public Loop LoopData { get; set; } = new();

    public string SoundName => Type == DataType.Reference ? NameOf(Clip) : FileName;

    /// <summary>Null: it plays once.</summary>
    internal Loop? ActiveLoop => IsLoop ? LoopData : null;

    /// <summary>Without the folders: a sound is known by its file.</summary>
    internal static string NameOf(AudioClip? clip) => Path.GetFileName(clip?.Name) ?? "";

    /// <summary>What is repeated; the whole clip when both points are one.</summary>
    public sealed record Loop(Loop.Unit Type = Loop.Unit.Seconds, float Start = 0, float End = 0)
    {
        public enum Unit { Seconds, Sampling }
    }

    sealed class ClipByName : JsonConverter<AudioClip>
    {
        public override AudioClip? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Resources.Get<AudioClip>(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, AudioClip clip, JsonSerializerOptions options) => writer.WriteStringValue(clip.Name);
    }
}
