using System.Buffers;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One sound on its way to the device, kept filled ahead of what is heard.</summary>
sealed unsafe class SpeakerStream : IDisposable
{
    /// <summary>So much waits in the queue, and so much is decoded in one frame at most.</summary>
    const float Ahead = 1, AtOnce = 0.2f;

    readonly SDL_AudioDeviceID device;
    readonly SDL_AudioStream* stream;
    readonly IPcm pcm;
    readonly int bytesPerSecond;
    bool hasEnded;

    public SpeakerStream(SDL_AudioDeviceID device, AudioClip clip)
    {
        this.device = device;
        pcm = clip.Open();
        bytesPerSecond = pcm.Rate * pcm.Channels * sizeof(float);
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = pcm.Channels, freq = pcm.Rate };
        stream = SDL_CreateAudioStream(&form, null);
        SDL_BindAudioStream(device, stream);
    }

    /// <summary>Nothing is left to be heard.</summary>
    public bool IsDrained => hasEnded && SDL_GetAudioStreamAvailable(stream) <= 0;

    public float Volume { set => SDL_SetAudioStreamGain(stream, value); }

    public float Pitch { get; set { if (field != value) SDL_SetAudioStreamFrequencyRatio(stream, field = value); } } = 1;

    public void Fill(bool loop)
    {
        if (hasEnded || SDL_GetAudioStreamQueued(stream) >= bytesPerSecond * Ahead * Pitch) return;
        var samples = ArrayPool<float>.Shared.Rent((int)(pcm.Rate * AtOnce * Math.Max(1, Pitch)) * pcm.Channels);
        var count = Read(samples, loop);
        fixed (float* first = samples) SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
        ArrayPool<float>.Shared.Return(samples);
        if (!hasEnded) return;
        SDL_FlushAudioStream(stream);
    }

    public void Seek(long sample)
    {
        SDL_ClearAudioStream(stream);
        pcm.Seek(sample);
        hasEnded = false;
    }

    public void Pause(bool paused)
    {
        if (paused) SDL_UnbindAudioStream(stream);
        else SDL_BindAudioStream(device, stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        pcm.Dispose();
    }

    /// <summary>A loop runs on into its beginning without a gap.</summary>
    int Read(Span<float> target, bool loop)
    {
        var read = 0;
        // Whole samples only, or the channels would change places.
        target = target[..(target.Length / pcm.Channels * pcm.Channels)];
        while (read < target.Length)
        {
            var count = pcm.Read(target[read..]);
            read += count;
            if (count > 0) continue;
            hasEnded = !loop || pcm.Length == 0;
            if (hasEnded) break;
            pcm.Seek(0);
        }
        return read;
    }
}
