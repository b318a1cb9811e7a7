using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The machine's sound device; each sound is a stream of its own on it.</summary>
sealed class Speaker : IDisposable
{
    readonly SDL_AudioDeviceID device;

    Speaker(SDL_AudioDeviceID device) => this.device = device;

    /// <summary>Null when there is no device: then all plays silently.</summary>
    public static unsafe Speaker? Open()
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device != 0) return new(device);
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
        Log.Warning($"There is no sound device: {SDL_GetError()}");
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
