namespace Engine;

/// <summary>One voice of the program. Its sounds end with it.</summary>
public sealed class AudioSource : Component
{
    Voice? voice;

    [Setting] public AudioClip? Clip { get; set; }
    [Setting] public float Volume { get; set; } = 1;
    [Setting] public bool Mute { get; set; }
    [Setting] public bool Loop { get; set; }

    /// <summary>2 = double speed.</summary>
    [Setting] public float Pitch { get; set; } = 1;

    /// <summary>Without effect: any number of sounds play at once.</summary>
    public int Priority { get; set; }

    /// <summary>Something sounds; false while paused.</summary>
    public bool IsPlaying => Mixer.IsPlaying(this);

    /// <summary>Where the clip stands.</summary>
    public float Seconds
    {
        get => voice?.Seconds ?? 0;
        set { if (voice is not null) voice.Seconds = value; }
    }

    public int Samples
    {
        get => Clip is null ? 0 : (int)MathF.Round(Seconds * Clip.Rate);
        set { if (Clip is not null) Seconds = (float)value / Clip.Rate; }
    }

    static Mixer Mixer => Engine.Loop.Current.Mixer;

    /// <summary>From the start, in place of what it played before.</summary>
    public void Play()
    {
        if (voice is not null) Mixer.Stop(voice);
        voice = Clip is null || !this.Exists() ? null : Mixer.Play(this, Clip, 1, isOnce: false);
    }

    /// <summary>Overlaps what sounds already.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1)
    {
        if (this.Exists()) Mixer.Play(this, clip, volume, isOnce: true);
    }

    /// <summary>Keeps its place.</summary>
    public void Pause() => Mixer.Pause(this, true);
    public void Resume() => Mixer.Pause(this, false);

    public void Stop()
    {
        Mixer.Stop(this);
        voice = null;
    }

    protected internal override void OnDestroy() => Stop();
}
