namespace Gallery;

/// <summary>All sounds of one type: their common volume, and how many there may be.</summary>
public sealed class SoundPlayer
{
    readonly List<SoundObject> playList = [];

    /// <summary>The longest playing first.</summary>
    public IReadOnlyList<SoundObject> PlayList => playList;

    public float Volume
    {
        get;
        set
        {
            field = value;
            foreach (var sound in playList) sound.MasterVolume = value;
        }
    } = 1;

    /// <summary>0 for any number. The oldest sounds make room.</summary>
    public int SoundLimit
    {
        get;
        set
        {
            field = Math.Max(value, 0);
            MakeRoom();
        }
    }

    public void PauseAll() => playList.ForEach(static sound => sound.Pause());

    public void ResumeAll() => playList.ForEach(static sound => sound.Resume());

    public void StopAll()
    {
        foreach (var sound in playList.ToArray()) sound.Stop();
    }

    internal void Play(SoundObject sound)
    {
        sound.MasterVolume = Volume;
        sound.Play();
        playList.Add(sound);
        sound.OnStopped += stopped => playList.Remove(stopped);
        MakeRoom();
    }

    /// <summary>From the last one on, for a sound that ends leaves the list.</summary>
    internal void Step(float seconds)
    {
        for (var i = playList.Count - 1; i >= 0; i--)
            if (i < playList.Count) playList[i].Step(seconds);
    }

    void MakeRoom()
    {
        while (SoundLimit > 0 && playList.Count > SoundLimit) playList[0].Stop();
    }
}
