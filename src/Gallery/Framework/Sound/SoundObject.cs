namespace Gallery;

/// <summary>One playing of a clip. Once it has stopped, whoever keeps it steers nothing any more.</summary>
public sealed class SoundObject
{
    /// <summary>Null once it has stopped: another sound has the voice then.</summary>
    AudioSource? source;
    bool isPaused;
    Fading? fading;

    internal SoundObject(AudioSource source, AudioClip clip, SoundData.Loop? loopData)
    {
        (this.source, Clip, LoopData) = (source, clip, loopData);
        (source.Clip, source.Pitch) = (clip, 1);
    }

    public event Action<SoundObject>? OnStopped;

    /// <summary>Comes also when a stop cuts the fade off, and then before that.</summary>
    public event Action<SoundObject>? OnFadeFinished;

    public AudioClip Clip { get; }
    public string ClipName => SoundData.NameOf(Clip);

    /// <summary>Null: it plays once.</summary>
    public SoundData.Loop? LoopData
    {
        get;
        set
        {
            field = value;
            if (source is not null) source.Loop = value is not null;
        }
    }

    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Mix();
        }
    } = 1;

    public float Pitch
    {
        get => source?.Pitch ?? 1;
        set { if (source is not null) source.Pitch = value; }
    }

    /// <summary>Where the clip stands.</summary>
    public float Seconds => source?.Seconds ?? 0;

    public bool IsPlaying => IsValid && !isPaused;

    /// <summary>It plays or stands still, and has not stopped.</summary>
    public bool IsValid => source is not null;

    /// <summary>The volume of its whole group.</summary>
    internal float MasterVolume
    {
        get;
        set
        {
            field = value;
            Mix();
        }
    } = 1;

    public void Pause()
    {
        isPaused = true;
        source?.Pause();
    }

    public void Resume()
    {
        isPaused = false;
        source?.Resume();
    }

    public void Stop()
    {
        if (source is not null && fading is not null) EndFade();
        // Whoever hears of the end of the fade may have stopped it already.
        if (source is null) return;
        source.Stop();
        source = null;
        OnStopped?.Invoke(this);
    }

    public void FadeIn(float duration)
    {
        Volume = 0;
        Fade(duration, 1);
    }

    /// <summary>Ends in a stop.</summary>
    public void FadeOut(float duration) => Fade(duration, 0);

    public void Fade(float duration, float targetVolume)
    {
        fading = new(Volume, targetVolume, duration);
        if (duration <= 0) Step(0);
    }

    internal void Play() => source!.Play();

    /// <summary>Whatever was about to silence it is void.</summary>
    internal void PlayOn()
    {
        fading = null;
        Resume();
    }

    /// <summary>A sound that stands still holds its fade.</summary>
    internal void Step(float seconds)
    {
        if (!IsPlaying) return;
        if (!source!.IsPlaying)
        {
            Stop();
            return;
        }
        Repeat();
        if (fading is null) return;
        fading.Passed += seconds;
        Volume = fading.Volume;
        if (fading.Passed < fading.Duration) return;
        EndFade();
        if (Volume == 0) Stop();
    }

    void Mix()
    {
        if (source is not null) source.Volume = Volume * MasterVolume;
    }

    void Repeat()
    {
        if (LoopData is not { } loop || loop.Start == loop.End) return;
        if (loop.Type == SoundData.Loop.Unit.Seconds && source!.Seconds >= loop.End) source.Seconds += loop.Start - loop.End;
        else if (loop.Type == SoundData.Loop.Unit.Sampling && source!.Samples >= (int)loop.End) source.Samples += (int)loop.Start - (int)loop.End;
    }

    void EndFade()
    {
        fading = null;
        OnFadeFinished?.Invoke(this);
    }

    sealed class Fading(float from, float to, float duration)
    {
        public float Duration => duration;
        public float Passed { get; set; }
        public float Volume => Passed >= duration ? to : from + (to - from) * Passed / duration;
    }
}
