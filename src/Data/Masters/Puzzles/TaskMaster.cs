/*
 * Holds one star task and turns its type number into the Japanese word for its title. GetTaskName
 * casts Type to TaskType, and such a cast doesn't fail on an undefined number. A type without an
 * arm of its own therefore yields an error text that ends in the number, not an exception, so a
 * new TaskType needs an arm here too.
 */
using System.Globalization;
using MessagePack;

namespace Data;

/// <summary>A star task.</summary>
[MessagePackObject]
public sealed record TaskMaster
{
    [Key("task_id"), MasterKey] public int TaskId { get; init; }

    /// <summary>A <see cref="TaskType"/>.</summary>
    [Key("type")] public int Type { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("detail")] public string? Detail { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>What "{type}" stands for in the title.</summary>
    public string GetTaskName() => (TaskType)Type switch
    {
        TaskType.None => "",
        TaskType.Score => "スコア",
        TaskType.UseFever => "コンボフィーバー",
        TaskType.FeverFinish => "フィーバーフィニッシュ",
        TaskType.MaxCombo => "最大コンボ数",
        TaskType.UseGimmick => "ギミック",
        TaskType.Time => "残り時間",
        TaskType.StageClear => "ステージクリアー",
        _ => "タスクの設定エラー タイプ " + Type.ToString(CultureInfo.InvariantCulture),
    };
}
