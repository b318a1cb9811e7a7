namespace Game;

/// <summary>Plays the stories of its template one after the other, for whoever wants to read them in a row.</summary>
public sealed class TalkMain : SceneCustomBase
{
    [Setting] public int[] StoryIds { get; set; } = [];

    protected override Task Loading() => Task.CompletedTask;

    protected override void Initialize() => OrToTitle(PlayAll()).Forget();

    async Task PlayAll()
    {
        foreach (var storyId in StoryIds) await TalkManager.Play(storyId);
        await DialogManager.Instance.ShowCommonDialog(StringDefine.Talk.DEBUG_TALK_COMPLETE_DIALOG_TITLE, StringDefine.Talk.DEBUG_TALK_COMPLETE_DIALOG_DETAIL);
        await Go(SceneName.HOME);
    }
}
