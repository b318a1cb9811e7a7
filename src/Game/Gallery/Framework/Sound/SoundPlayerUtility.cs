/*
 * Starts sounds by type and name, where the settings decide whether a name stands for a clip at
 * hand or for a resource to load. Both ways end in the Play that takes a clip, which finds the
 * priority and applies volume and pitch.
 */
namespace Brisolen.Sound;

/// <summary>Plays what the settings know by name, and any clip or file.</summary>
public static class SoundPlayerUtility
{
    public static void SetVolume(string soundType, float playerVolume)
    {
        if (SoundManager.Instance is { } manager) manager.GetPlayer(soundType).Volume = playerVolume;
    }

    /// <param name="playCallback">Gets the sound, or null when there is nothing to play.</param>
    public static void Play(string soundType, string soundName, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null)
    {
        switch (SoundSetting.GetSoundData(soundType, soundName))
        {
            case null:
                // A name that the settings do not know is tried as a file name, without a loop.
                LoadAndPlay(soundType, soundName, volume, pitch, null, playCallback);
                break;
            case { Type: SoundData.DataType.Reference } sound:
                playCallback?.Invoke(Play(soundType, sound.Clip, volume, pitch, sound.ActiveLoop));
                break;
            case { Type: SoundData.DataType.Resource } sound:
                LoadAndPlay(soundType, sound.FileName, volume, pitch, sound.ActiveLoop, playCallback);
                break;
            default:
                // Any other kind of data plays nothing, yet the caller still gets its answer.
                playCallback?.Invoke(null);
                break;
        }
    }

    public static SoundObject? Play(string soundType, AudioClip? clip, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null)
    {
        // A type without group data plays at the lowest priority.
        var sound = SoundManager.Play(soundType, clip, SoundSetting.GetGroupData(soundType)?.Priority ?? SoundManager.LowestPriority, loopData);
        if (sound is not null) (sound.Volume, sound.Pitch) = (volume, pitch);
        return sound;
    }

    public static void LoadAndPlay(
        string soundType, string fileName, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null, Action<SoundObject?>? playCallback = null)
    {
        var folder = SoundSetting.GetGroupData(soundType)?.ResourceDirectory;
        // A folder "a/" and the file "b" give "a/b"; without a folder the path is just "b".
        var path = folder is null ? fileName : $"{folder.TrimEnd('/')}/{fileName}";
        playCallback?.Invoke(Play(soundType, Resources.Get<AudioClip>(path), volume, pitch, loopData));
    }
}
