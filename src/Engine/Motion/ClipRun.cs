namespace Engine;

/// <summary>One playing of a clip.</summary>
sealed class ClipRun(Animator animator, Clip clip, BoundClip bound) : Motion
{
    readonly long born = Time.FrameCount;
    double time;
    double called = double.NegativeInfinity;
    bool isOver;

    public Clip Clip => clip;
    public override bool IsRunning => !isOver && animator.Exists();

    public override void Stop() => isOver = true;

    /// <summary>Shows the first moment in the frame that began it.</summary>
    public void Begin() => bound.Show(0);

    public void Advance(float dt)
    {
        if (isOver) return;
        if (born < Time.FrameCount) time += dt;
        while (clip.Loop && clip.Length > 0 && time >= clip.Length)
        {
            if (!Call(clip.Length)) return;
            time -= clip.Length;
            called = double.NegativeInfinity;
        }
        var now = Math.Min(time, clip.Length);
        bound.Show((float)now);
        if (!Call(now)) return;
        if (!clip.Loop && time >= clip.Length - Waiting.Tolerance) isOver = true;
    }

    /// <summary>False when a called method has ended this run.</summary>
    bool Call(double upTo)
    {
        var after = called;
        called = upTo + Waiting.Tolerance;
        return bound.Call(after, called, this);
    }
}
