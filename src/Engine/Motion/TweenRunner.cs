using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Steps all running tweens in the order in which they were started.</summary>
sealed class TweenRunner
{
    readonly List<Tween> tweens = [];
    int begun;
    long lastAge;

    public int Count => tweens.Count;
    public Claims Claims { get; } = new();

    /// <summary>One of them has ended or become a step.</summary>
    public bool HasLeft { get; set; }

    public long NextAge() => ++lastAge;

    public void Add(Tween tween) => tweens.Add(tween);

    /// <summary>Stops what belongs to a node or to something below it.</summary>
    public void Stop(Node top)
    {
        for (var i = 0; i < tweens.Count; i++)
            if (tweens[i].IsFree && tweens[i].IsOn(top)) tweens[i].Stop();
    }

    public void Step(float dt, float realDt)
    {
        Begin(Time.FrameCount - 1);
        for (var i = 0; i < begun; i++) i = Advance(i, dt, realDt);
    }

    /// <summary>Goes on until one fails, so that ten thousand do not each enter a try block; gives the index of the last one.</summary>
    int Advance(int first, float dt, float realDt)
    {
        // Nothing leaves the list during a step, and what is added waits for the next.
        var running = CollectionsMarshal.AsSpan(tweens)[..begun];
        var i = first;
        try
        {
            for (; i < running.Length; i++) running[i].Advance(dt, realDt);
        }
        catch (Exception e)
        {
            running[i].Fail(e);
        }
        return i;
    }

    /// <summary>Puts what was made in this frame at its start.</summary>
    public void Begin()
    {
        Begin(Time.FrameCount);
        if (HasLeft) RemoveEnded();
    }

    void Begin(long born)
    {
        for (var count = tweens.Count; begun < count && tweens[begun].Born <= born; begun++)
        {
            var tween = tweens[begun];
            try { if (tween.IsFree) tween.Seek(0); }
            catch (Exception e) { tween.Fail(e); }
        }
    }

    void RemoveEnded()
    {
        HasLeft = false;
        int kept = 0, keptBegun = 0;
        for (var i = 0; i < tweens.Count; i++)
        {
            if (!tweens[i].IsFree) continue;
            tweens[kept++] = tweens[i];
            if (i < begun) keptBegun++;
        }
        tweens.RemoveRange(kept, tweens.Count - kept);
        begun = keptBegun;
    }
}
