namespace Game;

/// <summary>Plays one story over the present screen: its title card, then its lines, each until the player taps.</summary>
public sealed class TalkManager : Component
{
    const float FadeTime = 0.15f;

    static readonly PerLoop<TalkManager> instance = new(static () => throw new InvalidOperationException("No story has been played yet."));

    [Wired] Node root = null!;
    [Wired] Node fade = null!;
    [Wired] Image storyBg = null!;
    [Wired] Image storyWall = null!;
    [Wired] Node storyStartRoot = null!;
    [Wired] Button nextButton = null!;

    /// <summary>In the order of <see cref="CharacterTalk.Position"/>.</summary>
    [Wired] TalkPlace[] positionList = null!;

    readonly TaskCompletionSource ended = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly CancellationTokenSource ending = new();

    /// <summary>The story that stands over the screen, from its first frame until it has gone.</summary>
    public static TalkManager? Instance => instance.OrNull.OrNull();

    /// <summary>
    /// Plays a story and ends with it, however it ends: a story that cannot be loaded is over at once. Only with the screen
    /// does this end by cancellation.
    /// </summary>
    public static async Task Play(int storyId, bool isEvent = false)
    {
        if (SceneChange.Instance.IsLeaving) throw new OperationCanceledException("The screen is about to go.");
        if (Resources.Template<TalkManager>("Talks/Prefabs/Talk")?.Copy(SceneChange.Instance.Screen!.Node) is not { } player) return;
        instance.Value = player;
        player.Run(storyId, isEvent).Forget();
        await player.ended.Task;
    }

    /// <summary>Ends the story now, wherever it stands.</summary>
    public void EndScenario() => ending.Cancel();

    protected override void OnCreate()
    {
        root.Alpha = 0;
        fade.Alpha = 0;
        foreach (var place in positionList) place.Node.Visible = false;
        BackKey.Hold(OnBackKey).AddTo(this);
    }

    protected override void OnDestroy()
    {
        ending.Cancel();
        ended.TrySetCanceled();
    }

    /// <summary>In the list of stories the key ends the story; elsewhere it must be seen to its end.</summary>
    void OnBackKey()
    {
        if (SceneCustomBase.Present != SceneName.TALK_LIST) return;
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
        EndScenario();
    }

    async Task Run(int storyId, bool isEvent)
    {
        try
        {
            await Tell(storyId, isEvent, new(ending.Token));
        }
        catch (Exception failure) when (!Gone.IsCancellationRequested)
        {
            if (!ending.IsCancellationRequested) Log.Error($"Story {storyId} breaks off: {failure.Message}");
        }
        await Close();
    }

    async Task Tell(int storyId, bool isEvent, Waits wait)
    {
        var covering = wait.For(fade.FadeTo(1, FadeTime));
        var cover = StoryCover.Find(storyId, isEvent);
        var (background, card) = (AssetDataLoad.LoadStoryBg(cover.PerformerFile), AssetDataLoad.LoadStoryStartPerformer<StoryStartPerformer>(cover.PerformerFile));
        var script = await wait.For(AssetDataLoad.LoadStory(storyId));
        var cast = Prepare(script!.talks, cover);
        storyBg.Sprite = await wait.For(background);
        // The hut where all begins has bare walls.
        if (!isEvent && cover.Restaurant is { CountryId: not RulesDefine.TutorialCountry and var country }) storyWall.Sprite = Resources.Get<Sprite>($"story/wall{country}");
        var title = (await wait.For(card))!.Copy(storyStartRoot);
        SoundManager.Instance.PlayBGM(cover.Bgm);
        title.Initialize(cover.HeaderText, cover.Title);

        await covering;
        root.Alpha = 1;
        await wait.For(fade.FadeTo(0, FadeTime));
        await wait.For(title.Run());
        title.Node.Destroy();
        await wait.For(cast);

        for (var i = 0; i < script.talks.Count; i++)
        {
            if (i > 0) SoundManager.Instance.PlaySE(SeName.SE003B);
            await Speak(script.talks[i], wait);
        }
        SoundManager.Instance.PlaySE(SeName.SE002B);
    }

    Task Prepare(IEnumerable<CharacterTalk> talks, StoryCover cover) =>
        Task.WhenAll(talks.GroupBy(talk => talk.position).Select(lines => positionList[(int)lines.Key].Prepare([.. lines], cover)));

    /// <summary>The first tap shows the whole line if it is still being fed, the next one turns to the following line.</summary>
    async Task Speak(CharacterTalk talk, Waits wait)
    {
        foreach (var place in positionList) place.Clear();
        var feed = positionList[(int)talk.position].Show(talk);
        await wait.For(nextButton.Clicked);
        if (!feed.IsRunning) return;
        feed.Finish();
        await wait.For(nextButton.Clicked);
    }

    /// <summary>The one way out, after the last line as after a failure. What still fades or loads has no effect any more.</summary>
    async Task Close()
    {
        ending.Cancel();
        await Wait.For(fade.FadeTo(1, FadeTime));
        root.Alpha = 0;
        await Wait.For(fade.FadeTo(0, FadeTime));
        ended.TrySetResult();
        Node.Destroy();
    }
}
