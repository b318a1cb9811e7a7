/*
 * Fixes the type to SE and leaves the rest to SoundPlayerUtility; unlike BGMPlayer it fades
 * nothing out first, so effects overlap up to the SoundLimit of their player.
 */
namespace Gallery;

/// <summary>Plays sound effects.</summary>
public static class SEPlayer
{
    public static void SetVolume(float playerVolume) => SoundPlayerUtility.SetVolume(SoundType.SE, playerVolume);

    public static void Play(string soundName, float volume = 1, float pitch = 1, Action<SoundObject?>? playCallback = null) =>
        SoundPlayerUtility.Play(SoundType.SE, soundName, volume, pitch, playCallback);

    public static SoundObject? Play(AudioClip? clip, float volume = 1, float pitch = 1, SoundData.Loop? loopData = null) =>
        SoundPlayerUtility.Play(SoundType.SE, clip, volume, pitch, loopData);
}
