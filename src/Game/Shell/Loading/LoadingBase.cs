namespace Game;

/// <summary>A loading cover: stays as long as anyone needs it, and keeps taps away from the first call on.</summary>
public abstract class LoadingBase : Component
{
    const float FadeTime = 0.25f;

    Tween? fade;
    int references;

    /// <summary>Somebody needs it. Only the most important cover of all is drawn.</summary>
    public bool IsShow => references > 0;

    /// <summary>Goes up with every reset: hides that belong to shows before it are void.</summary>
    internal int Round { get; private set; }

    internal void Show()
    {
        if (references++ == 0) Open();
    }

    internal void Hide()
    {
        if (references > 0 && --references == 0) Close();
    }

    internal void Reset()
    {
        Round++;
        if (references == 0) return;
        references = 0;
        Close();
    }

    /// <summary>Draws it, or leaves the place to a more important one.</summary>
    internal virtual void SetActive(bool isActive)
    {
        if (Node.Touchable == isActive) return;
        Node.Touchable = isActive;
        Node.Visible = true;
        fade?.Stop();
        fade = Node.FadeTo(isActive ? 1 : 0, FadeTime).RealTime().Done(() => Node.Visible = isActive);
    }

    protected override void OnCreate()
    {
        Node.Visible = Node.Touchable = false;
        Node.Alpha = 0;
    }

    protected virtual void Open() { }

    protected virtual void Close() { }
}
