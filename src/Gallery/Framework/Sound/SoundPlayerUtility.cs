/*
 * Turns a type and a name, or a clip, into a playing sound. A name is looked up in SoundSetting: a
 * Reference entry plays its clip at once, while a Resource entry or an unknown name goes through
 * LoadAndPlay, which awaits the file. Both ways end in the Play that takes a clip, where the
 * group's priority is added and GroupedSoundManager starts the sound.
 */
namespace Gallery;

/// <summary>Plays what the settings know by name, and any clip or file.</summary>
public static class SoundPlayerUtility
{
    public static void SetVolume(string soundType, float playerVolume)
    {
        if (GroupedSoundManager.Instance is { } manager) manager.GetPlayer(soundType).Volume = playerVolume;
    }

    /// <param name="playCallback">Gets the sound, or null when there is nothing to play.</param>
    public static void Play(string soundType, string soundName, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null)
    {
        switch (SoundSetting.GetSoundData(soundType, soundName))
        {
            // Without an entry the name itself serves as the file name, and with no loop data the
            // sound plays once.
            case null:
                LoadAndPlay(soundType, soundName, volume, pitch, null, playCallback).Forget();
                break;
            case { Type: SoundData.DataType.Reference } sound:
                var played = Play(soundType, sound.Clip, volume, pitch, sound.ActiveLoop);
                playCallback?.Invoke(played);
                break;
            case { Type: SoundData.DataType.Resource } sound:
                LoadAndPlay(soundType, sound.FileName, volume, pitch, sound.ActiveLoop, playCallback).Forget();
                break;
            default:
                playCallback?.Invoke(null);
                break;
        }
    }

    public static SoundObject? Play(string soundType, AudioClip? clip, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null)
    {
        var sound = GroupedSoundManager.Play(soundType, clip, SoundSetting.GetGroupData(soundType)?.Priority ?? GroupedSoundManager.LowestPriority, loopData);
        // A new SoundObject starts at volume 1 and pitch 1, so the wanted values are set once it
        // exists.
        if (sound is not null) (sound.Volume, sound.Pitch) = (volume, pitch);
        return sound;
    }

    public static async Task LoadAndPlay(
        string soundType, string fileName, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null, Action<SoundObject?>? playCallback = null)
    {
        var folder = SoundSetting.GetGroupData(soundType)?.ResourceDirectory;
        // Folder "a/b/" and file "c" give "a/b/c"; without a folder the file name is the whole
        // path.
        var path = string.IsNullOrEmpty(folder) ? fileName : $"{folder.TrimEnd('/')}/{fileName}";
        var sound = Play(soundType, await UResources.Load<AudioClip>(path, unloadAssetBundle: true), volume, pitch, loopData);
        playCallback?.Invoke(sound);
    }
}
