using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// The machine's sound device; each sound is a stream of its own on it. SDL goes over to another device by itself when this one vanishes or
/// the player chooses another, as long as there is one.
/// </summary>
sealed class Speaker : IDisposable
{
    /// <summary>What there was when no device could be opened: trying the same again would only fill the log.</summary>
    static (string? Driver, int Devices) refused;

    readonly SDL_AudioDeviceID device;

    Speaker(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>False when its sound server has ended, or the last device has gone.</summary>
    public bool IsConnected => Devices > 0;

    static int Devices
    {
        get
        {
            using var devices = SDL_GetAudioPlaybackDevices();
            return devices?.Count ?? 0;
        }
    }

    /// <summary>Null when there is no device: then all plays silently.</summary>
    public static unsafe Speaker? Open()
    {
        // Only when it begins anew does SDL find a sound server that was started later.
        var hasBegun = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        var found = (SDL_GetCurrentAudioDriver() ?? "", Devices);
        if (found != refused)
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            refused = device == 0 ? found : default;
            if (device != 0) return new(device);
            Log.Warning($"There is no sound device: {SDL_GetError()}");
        }
        if (hasBegun) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return null;
    }

    public SpeakerStream Add(AudioClip clip) => new(device, clip);

    public void Pause(bool paused)
    {
        if (paused) SDL_PauseAudioDevice(device);
        else SDL_ResumeAudioDevice(device);
    }

    public void Dispose()
    {
        SDL_CloseAudioDevice(device);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }
}
