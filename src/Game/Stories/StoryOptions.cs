namespace Game;

/// <summary>Plays any story over the present screen, or all in a row.</summary>
public sealed class StoryOptions
{
    const string Category = "ストーリー";

    [DebugRow("ばんごう", Category = Category)]
    public int StoryId { get; set; } = 102001;

    [DebugRow("よむ", Category = Category, Order = 1)]
    public void Play() => TalkManager.Play(StoryId, DatabaseManager.Instance.EventStoryMasterTable.All.Any(story => story.StoryId == StoryId)).Forget();

    [DebugRow("ぜんぶ よむ", Category = Category, Order = 2)]
    public void PlayAll() => SceneCustomBase.Go(SceneName.TALK).Forget();
}
