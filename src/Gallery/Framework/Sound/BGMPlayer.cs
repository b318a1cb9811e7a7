namespace Gallery;

/// <summary>Plays one piece of music at a time: the one before fades out, and what plays already plays on.</summary>
public static class BGMPlayer
{
    public const float STOP_FADEOUT_SEC = 0.5f;

    public static void SetVolume(float playerVolume) => SoundPlayerUtility.SetVolume(SoundType.BGM, playerVolume);

    /// <summary>Repeats as the settings say.</summary>
    public static void Play(string soundName, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null)
    {
        if (StopCurrentBGM(soundName) is { } playing)
        {
            Adjust(playing, volume, pitch, SoundSetting.GetSoundData(SoundType.BGM, soundName)?.ActiveLoop);
            playCallback?.Invoke(playing);
        }
        else SoundPlayerUtility.Play(SoundType.BGM, soundName, volume, pitch, playCallback);
    }

    public static void Play(string soundName, bool loop, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null) =>
        Play(soundName, volume, pitch, sound =>
        {
            if (sound is not null) sound.LoopData = Whole(loop);
            playCallback?.Invoke(sound);
        });

    public static SoundObject? Play(AudioClip? clip, bool loop, float volume = 1, float pitch = 1) => Play(clip, volume, pitch, Whole(loop));

    public static SoundObject? Play(AudioClip? clip, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null) =>
        StopCurrentBGM(SoundData.NameOf(clip)) is { } playing
            ? Adjust(playing, volume, pitch, loopData)
            : SoundPlayerUtility.Play(SoundType.BGM, clip, volume, pitch, loopData);

    /// <summary>The music of that name plays on and is returned; all other fades out, or ends at once where it stands still.</summary>
    public static SoundObject? StopCurrentBGM(string nextBgmName = "")
    {
        SoundObject? next = null;
        foreach (var sound in GroupedSoundManager.Instance?.GetPlayer(SoundType.BGM).PlayList.ToArray() ?? [])
            if (sound.ClipName == nextBgmName) next = sound;
            else if (sound.IsPlaying) sound.FadeOut(STOP_FADEOUT_SEC);
            else sound.Stop();
        next?.PlayOn();
        return next;
    }

    static SoundObject Adjust(SoundObject sound, float volume, float pitch, SoundData.Loop? loopData)
    {
        (sound.Volume, sound.Pitch, sound.LoopData) = (volume, pitch, loopData);
        return sound;
    }

    static SoundData.Loop? Whole(bool loop) => loop ? new() : null;
}
