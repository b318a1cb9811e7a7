namespace Game;

/// <summary>Starts any stage as a trial.</summary>
public sealed class PuzzleOptions
{
    const string Category = "パズル";

    [DebugRow("しゅるい", Category = Category)]
    public PuzzleGameType Type { get; set; } = PuzzleGameType.Normal;

    [DebugRow("ステージ", Category = Category, Order = 1)]
    public int StageId { get; set; } = 10200001;

    [DebugRow("イベント", Category = Category, Order = 2)]
    public int EventId { get; set; }

    [DebugRow("パートナー", Category = Category, Order = 3)]
    public int CharacterId { get; set; } = 100010001;

    [DebugRow("アイテムの かず", Category = Category, Order = 4)]
    public int Items { get; set; } = 9;

    [DebugRow("はじめる", Category = Category, Order = 5)]
    public void Play()
    {
        PlayedStage.Keep(Type, StageId);
        var ofEvent = Type == PuzzleGameType.Event ? EventStageSelectData.Read(DatabaseManager.Instance.Current, EventId, records: null) : null;
        var data = new PuzzleStageData(Type, EventId, ofEvent?.EventType ?? EventType.None, ofEvent, new(CharacterId, Items));
        GameManager.Instance.SystemMain.ChangeScene(SceneName.PUZZLE, data, FadeType.NormalFade);
    }
}
