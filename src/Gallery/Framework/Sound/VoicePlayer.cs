/*
 * Fixes the type to VOICE and leaves the rest to SoundPlayerUtility; a name that must be loaded
 * reaches its callback only after the load, whereas a clip's sound is returned directly.
 */
namespace Gallery;

/// <summary>Plays voices.</summary>
public static class VoicePlayer
{
    public static void SetVolume(float playerVolume) => SoundPlayerUtility.SetVolume(SoundType.VOICE, playerVolume);

    public static void Play(string soundName, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null) =>
        SoundPlayerUtility.Play(SoundType.VOICE, soundName, volume, pitch, playCallback);

    public static SoundObject? Play(AudioClip? clip, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null) =>
        SoundPlayerUtility.Play(SoundType.VOICE, clip, volume, pitch, loopData);
}
