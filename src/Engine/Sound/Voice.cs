namespace Engine;

/// <summary>One playing of a clip. Its time runs with the frames, so that a sound ends on time also where nothing is heard.</summary>
sealed class Voice(AudioSource source, AudioClip clip, float volume, bool isOnce)
{
    readonly long born = Time.FrameCount;
    SpeakerStream? stream;
    double seconds;

    public AudioSource Source => source;

    public bool IsOver { get; private set; }

    public bool IsPaused
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            stream?.Pause(value);
        }
    }

    public float Seconds
    {
        get => (float)seconds;
        set
        {
            seconds = Math.Clamp(value, 0, clip.Seconds);
            stream?.Seek((long)(seconds * clip.Rate));
        }
    }

    /// <summary>Is heard from there on, from where it stands; null: it goes on in silence.</summary>
    public void PlayOn(Speaker? speaker)
    {
        stream?.Dispose();
        stream = IsOver ? null : speaker?.Add(clip);
        if (seconds > 0) stream?.Seek((long)(seconds * clip.Rate));
        if (IsPaused) stream?.Pause(true);
    }

    /// <returns>False when nothing of it is left to be heard.</returns>
    public bool Step(float dt)
    {
        if (!source.Exists()) return false;
        if (IsPaused) return true;
        var loops = source.Loop && !isOnce;
        Adjust(loops);
        if (born < Time.FrameCount) seconds += dt * source.Pitch;
        if (seconds >= clip.Seconds - Waiting.Tolerance)
        {
            if (loops && clip.Seconds > 0) seconds %= clip.Seconds;
            else IsOver = true;
        }
        return !IsOver || stream is { IsDrained: false };
    }

    public void End()
    {
        IsOver = true;
        PlayOn(null);
    }

    void Adjust(bool loops)
    {
        if (stream is null) return;
        stream.Volume = source.Mute ? 0 : source.Volume * volume;
        stream.Pitch = source.Pitch;
        stream.Fill(loops);
    }
}
