namespace Game;

/// <summary>Plays one piece of music at a time and the sound effects.</summary>
public sealed class SoundManager : Component
{
    public const int DEFAULT_SE_CHANNEL = 0;
    public const int SUB1_SE_CHANNEL = 1;
    public const int SUB2_SE_CHANNEL = 2;

    const float BGM_FADETIME = 1;
    const float UsualVolume = 0.5f;

    /// <summary>What sounds before the first download.</summary>
    static readonly HashSet<string> BuiltIn =
    [
        BgmName.BGM_10000001, SeName.SE_BUTTON_NEGATIVE01, SeName.SE_BUTTON_NEGATIVE02, SeName.SE_BUTTON_NEGATIVE03,
        SeName.SE_BUTTON_POSITIVE01, SeName.SE_BUTTON_POSITIVE02, SeName.SE_BUTTON_POSITIVE03, SeName.SE001A, SeName.SE002B,
    ];

    static readonly PerLoop<SoundManager> instance = new(static () =>
    {
        var node = new Node("SoundManager");
        Scenes.Keep(node);
        return node.Add<SoundManager>();
    });

    readonly Dictionary<string, Task<AudioClip?>> clips = [];
    readonly AudioSource[] effects = new AudioSource[3];
    AudioSource music = null!;
    Tween? fading;
    bool isPaused;
    bool isMute;
    float volumeBGM;
    float shareBGM = 1;
    float pitchBGM = 1;
    float volumeSE;

    /// <summary>Counts the requests about music: only the latest one is carried out to its end.</summary>
    int latestRequest;

    /// <summary>Asks once more for the latest piece, as long as it has not begun: a pause may have come before it.</summary>
    Action? awaited;

    public static SoundManager Instance => instance.Value;

    /// <summary>Changes the music: the old piece fades out, half a second passes, the new one starts.</summary>
    public void PlayBGM(string key, bool isLoop = true, bool isPlayOneShot = false, bool fade = true, float pitch = 1)
    {
        pitchBGM = pitch;
        awaited = () => PlayBGM(key, isLoop, isPlayOneShot, fade, pitchBGM);
        ChangeMusic(BeginRequest(), key, isLoop, isPlayOneShot, fade).Forget();
    }

    public void StopBGM(bool fade = false)
    {
        awaited = null;
        FadeOutThen(fade, TakeOff).Forget();
    }

    public void PauseBGM(bool fade = false) => FadeOutThen(fade, () =>
    {
        music.Pause();
        isPaused = true;
    }).Forget();

    public void ResumeBGM(bool fade = false)
    {
        if (awaited is not null)
        {
            awaited();
            return;
        }
        BeginRequest();
        Wake();
        SetShare(1);
        if (fade) FadeMusic(0, 1, BGM_FADETIME);
    }

    public void PitchBGM(float pitch = 1) => music.Pitch = pitchBGM = pitch;

    /// <summary>Plays an effect; by default it overlaps what sounds already on its channel.</summary>
    public void PlaySE(string key, bool isLoop = false, bool isPlayOneShot = true, int channel = DEFAULT_SE_CHANNEL) =>
        PlayEffect(key, isLoop, isPlayOneShot, effects[channel]).Forget();

    public void StopSE(int channel = DEFAULT_SE_CHANNEL)
    {
        effects[channel].Stop();
        effects[channel].Clip = null;
    }

    public void PauseSE(int channel = DEFAULT_SE_CHANNEL) => effects[channel].Pause();

    public void ResumeSE(int channel = DEFAULT_SE_CHANNEL) => effects[channel].Resume();

    public void PitchSE(float pitch = 1, int channel = DEFAULT_SE_CHANNEL) => effects[channel].Pitch = pitch;

    /// <summary>Has effects ready, so that they sound without delay when they are played first. One that is missing stays silent.</summary>
    public Task LoadSE(IEnumerable<string> keys) => Task.WhenAll(keys.Select(Prepare));

    public void SetVolumeBGM(float volume)
    {
        volumeBGM = Math.Clamp(volume, 0, 1);
        SetShare(shareBGM);
    }

    public void SetVolumeSE(float volume)
    {
        volumeSE = Math.Clamp(volume, 0, 1);
        foreach (var effect in effects) effect.Volume = volumeSE;
    }

    /// <summary>Switches the music at the usual volume and keeps the choice.</summary>
    public void SwitchBGM(bool isOn)
    {
        UtilPreferences.Instance.SetBool(PreferencesDefine.BGM_MUTE, isOn);
        SetVolumeBGM(isOn ? UsualVolume : 0);
    }

    /// <summary>Switches the effects at the usual volume and keeps the choice.</summary>
    public void SwitchSE(bool isOn)
    {
        UtilPreferences.Instance.SetBool(PreferencesDefine.SE_MUTE, isOn);
        SetVolumeSE(isOn ? UsualVolume : 0);
    }

    /// <summary>Holds from the next start of a source on.</summary>
    public void SetMute(bool value) => isMute = value;

    protected override void OnCreate()
    {
        music = AddSource("music");
        for (var i = 0; i < effects.Length; i++) effects[i] = AddSource("effects");
        var preferences = UtilPreferences.Instance;
        SetVolumeBGM(preferences.GetBool(PreferencesDefine.BGM_MUTE, true) ? UsualVolume : 0);
        SetVolumeSE(preferences.GetBool(PreferencesDefine.SE_MUTE, true) ? UsualVolume : 0);
    }

    AudioSource AddSource(string name) => new Node(name, Node).Add<AudioSource>();

    int BeginRequest()
    {
        fading?.Stop();
        return ++latestRequest;
    }

    async Task ChangeMusic(int request, string key, bool isLoop, bool isPlayOneShot, bool fade)
    {
        var clip = await Load(key, AssetDataLoad.LoadSoundBGM);
        if (request != latestRequest) return;
        if (clip is not null && clip == music.Clip)
        {
            awaited = null;
            SetShare(1);
            music.Pitch = pitchBGM;
            Wake();
            return;
        }
        if (fade && music.Clip is not null)
        {
            var time = clip is null ? 0.1f : BGM_FADETIME;
            await Wait.For(FadeMusic(shareBGM, 0, time / 2));
            if (request != latestRequest) return;
            TakeOff();
            await Wait.RealSeconds(time / 2);
            if (request != latestRequest) return;
        }
        awaited = null;
        music.Clip = clip;
        SetShare(1);
        music.Pitch = pitchBGM;
        isPaused = false;
        Start(music, isLoop, isPlayOneShot, volumeBGM);
    }

    async Task FadeOutThen(bool fade, Action end)
    {
        var request = BeginRequest();
        if (fade) await Wait.For(FadeMusic(shareBGM, 0, BGM_FADETIME));
        if (request == latestRequest) end();
    }

    void TakeOff()
    {
        music.Stop();
        music.Clip = null;
    }

    /// <summary>Lets the present piece go on if it stands still.</summary>
    void Wake()
    {
        if (isPaused) music.Resume();
        else if (!music.IsPlaying && music.Clip is not null) music.Play();
        isPaused = false;
    }

    Tween FadeMusic(float from, float to, float seconds) =>
        fading = Tween.Value(from, to, seconds, SetShare, Ease.Linear).RealTime();

    /// <summary>A fade changes a share of the volume, so that a switch works in the middle of it.</summary>
    void SetShare(float share)
    {
        shareBGM = share;
        music.Volume = volumeBGM * share;
    }

    async Task PlayEffect(string key, bool isLoop, bool isPlayOneShot, AudioSource source)
    {
        if (await Load(key, AssetDataLoad.LoadSoundSE) is not { } clip) return;
        source.Clip = clip;
        Start(source, isLoop, isPlayOneShot, volumeSE);
    }

    async Task Prepare(string key)
    {
        try
        {
            await Load(key, AssetDataLoad.LoadSoundSE);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Warning($"The effect {key} is missing: {e.Message}");
        }
    }

    void Start(AudioSource source, bool isLoop, bool isPlayOneShot, float volume)
    {
        if (source.Clip is null) return;
        source.Mute = isMute;
        source.Loop = isLoop;
        if (isLoop || !isPlayOneShot) source.Play();
        else source.PlayOnce(source.Clip, volume);
    }

    static bool IsBuiltIn(string key) => BuiltIn.Contains(key) || key.StartsWith(SeName.SE_SKILL_VOICE, StringComparison.Ordinal);

    async Task<AudioClip?> Load(string key, Func<string, bool, Task<AudioClip?>> load)
    {
        if (!clips.TryGetValue(key, out var clip)) clips[key] = clip = load(key, IsBuiltIn(key));
        try
        {
            return await clip;
        }
        finally
        {
            // What could not be loaded is tried again at the next request.
            if (clip is not { IsCompletedSuccessfully: true, Result: not null }) clips.Remove(key);
        }
    }
}
