/*
 * Lends audio sources to sounds and drives them frame by frame. The static Play takes an idle
 * source or adds one on a new child node, wraps it in a SoundObject and hands that to the player
 * of its type; a stop puts the source back on the idle stack. OnLateUpdate steps the players in
 * real time, which moves fades, loops and ends along.
 */
namespace Gallery;

/// <summary>Has a player for each type of sound, and the voices that they share.</summary>
public sealed class GroupedSoundManager : SingletonComponent<GroupedSoundManager>
{
    internal const int LowestPriority = 255;

    readonly Dictionary<string, SoundPlayer> players = [];
    readonly Stack<AudioSource> idle = [];

    /// <summary>Null without a clip, and while no scene has a manager.</summary>
    public static SoundObject? Play(string type, AudioClip? clip, int priority = LowestPriority, SoundData.Loop? loopData = null)
    {
        if (clip is null || Instance is not { } manager) return null;
        var source = manager.idle.TryPop(out var free) ? free : new Node("sound", manager.Node).Add<AudioSource>();
        source.Priority = Math.Clamp(priority, 0, LowestPriority);
        var sound = new SoundObject(source, clip, loopData);
        sound.OnStopped += _ => manager.idle.Push(source);
        manager.GetPlayer(type).Play(sound);
        return sound;
    }

    public SoundPlayer GetPlayer(string type) => players.TryGetValue(type, out var player) ? player : players[type] = new();

    protected override void OnCreate()
    {
        // Must come first: it registers the manager as the Instance that ApplySetting looks up.
        base.OnCreate();
        SoundSetting.Instance?.ApplySetting();
    }

    protected override void OnLateUpdate(float dt)
    {
        foreach (var player in players.Values) player.Step(Time.RealDelta);
    }
}
