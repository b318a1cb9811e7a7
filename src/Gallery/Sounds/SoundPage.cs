namespace Gallery;

/// <summary>Music that fades and repeats, and groups of sounds that make room for each other.</summary>
public sealed class SoundPage : Component
{
    const string Title = "bgm_10000001";
    const float FadeTime = 1.5f, Quiet = 0.2f, LoopTime = 8;

    static readonly Color Ink = Color.Parse("#5A3A28");
    static readonly string[] Effects = ["Se_skill_drop", "Se_skill_undo", "Se_skill_end"];
    static readonly string[] Voices = ["Se_skill_combofever", "Se_skill_slowmotion", "Se_skill_tilechange"];

    [Wired] Button titleButton = null!;
    [Wired] Button countryButton = null!;
    [Wired] Button stopButton = null!;
    [Wired] Button fadeOutButton = null!;
    [Wired] Button fadeInButton = null!;
    [Wired] Button pauseButton = null!;
    [Wired] Button[] loopButtons = null!;
    [Wired] Button[] effectButtons = null!;
    [Wired] Button[] voiceButtons = null!;

    SoundObject? music;

    protected override void OnCreate()
    {
        Game.SoundManager.Instance.PauseBGM(fade: true);
        titleButton.Clicked.Add(() => BGMPlayer.Play(Title, playCallback: Follow));
        countryButton.Clicked.Add(() => PlayCountry().Forget());
        countryButton.Interactable = DatabaseManager.Instance.IsLoaded;
        stopButton.Clicked.Add(() => BGMPlayer.StopCurrentBGM());
        fadeOutButton.Clicked.Add(() => music?.Fade(FadeTime, Quiet));
        fadeInButton.Clicked.Add(() => music?.Fade(FadeTime, 1));
        pauseButton.Clicked.Add(Pause);
        for (var i = 0; i < loopButtons.Length; i++)
        {
            var choice = i;
            loopButtons[i].Clicked.Add(() => Repeat(choice));
        }
        for (var i = 0; i < effectButtons.Length; i++)
        {
            var (effect, voice) = (Effects[i], Voices[i]);
            effectButtons[i].Clicked.Add(() => SEPlayer.Play(effect));
            voiceButtons[i].Clicked.Add(() => VoicePlayer.Play(voice));
        }
    }

    protected override void OnDestroy() => Game.SoundManager.Instance.ResumeBGM(fade: true);

    async Task PlayCountry() =>
        Follow(BGMPlayer.Play(await Wait.For(AssetDataLoad.LoadSoundBGM(BgmName.BGM_10200001)), loop: true));

    void Follow(SoundObject? sound)
    {
        music = sound;
        if (sound is not null) sound.OnStopped += _ => ShowState();
        ShowState();
    }

    void Pause()
    {
        if (music?.IsPlaying == true) music.Pause();
        else music?.Resume();
        ShowState();
    }

    void Repeat(int choice)
    {
        if (music is not { IsValid: true }) return;
        music.LoopData = choice switch
        {
            0 => null,
            1 => new(),
            _ => new(Start: music.Seconds, End: Math.Min(music.Seconds + LoopTime, music.Clip.Seconds)),
        };
        ShowState();
    }

    void ShowState()
    {
        pauseButton.Label!.Value = music is { IsValid: true, IsPlaying: false } ? "つづける" : "ひとやすみ";
        var chosen = music?.LoopData is not { } loop ? 0 : loop.Start == loop.End ? 1 : 2;
        for (var i = 0; i < loopButtons.Length; i++)
        {
            loopButtons[i].Sprite = Resources.Get<Sprite>(i == chosen ? "ui/segmentOn" : "ui/segment");
            loopButtons[i].Label!.Color = i == chosen ? Color.White : Ink;
        }
    }
}
