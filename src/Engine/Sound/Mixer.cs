namespace Engine;

/// <summary>All sounds that play, on the machine's device or in silence.</summary>
sealed class Mixer : IDisposable
{
    const int MostRemembered = 10_000;

    /// <summary>In seconds. A look for a device where there is none takes some milliseconds.</summary>
    const float TimeBetweenLooks = 5;

    readonly List<Voice> voices = [];
    Speaker? speaker;
    float untilLook;

    /// <summary>What was played lately, for tests.</summary>
    public List<PlayedSound> Played { get; } = [];

    public Voice Play(AudioSource source, AudioClip clip, float volume, bool isOnce)
    {
        if (Played.Count == MostRemembered) Played.RemoveRange(0, MostRemembered / 2);
        Played.Add(new(Time.FrameCount, clip.Name, source.Pitch, source.Mute ? 0 : source.Volume * volume));
        var voice = new Voice(source, clip, volume, isOnce);
        voice.PlayOn(speaker);
        voices.Add(voice);
        return voice;
    }

    /// <summary>Runs once a frame, with the real time that has passed.</summary>
    public void Step(float realDt)
    {
        if (voices.Count > 0 && (untilLook -= realDt) <= 0) LookForSpeaker();
        for (var i = voices.Count - 1; i >= 0; i--)
            if (!voices[i].Step(realDt)) RemoveAt(i);
    }

    public void Stop(AudioSource source)
    {
        for (var i = voices.Count - 1; i >= 0; i--)
            if (voices[i].Source == source) RemoveAt(i);
    }

    public void Stop(Voice voice)
    {
        if (voices.IndexOf(voice) is >= 0 and var index) RemoveAt(index);
    }

    public void Pause(AudioSource source, bool paused)
    {
        foreach (var voice in voices)
            if (voice.Source == source) voice.IsPaused = paused;
    }

    public bool IsPlaying(AudioSource source)
    {
        foreach (var voice in voices)
            if (voice.Source == source && voice is { IsOver: false, IsPaused: false }) return true;
        return false;
    }

    /// <summary>The window was minimised or came back.</summary>
    public void Pause(bool paused) => speaker?.Pause(paused);

    public void Dispose()
    {
        while (voices.Count > 0) RemoveAt(voices.Count - 1);
        speaker?.Dispose();
    }

    /// <summary>Headphones may come, and a sound server may end and begin again, while the game plays.</summary>
    void LookForSpeaker()
    {
        untilLook = TimeBetweenLooks;
        if (speaker is { IsConnected: true }) return;
        foreach (var voice in voices) voice.PlayOn(null);
        speaker?.Dispose();
        speaker = Loop.Current.Machine.OpenSpeaker();
        foreach (var voice in voices) voice.PlayOn(speaker);
    }

    void RemoveAt(int index)
    {
        voices[index].End();
        voices.RemoveAt(index);
    }
}
