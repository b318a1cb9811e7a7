namespace Engine;

/// <summary>A picture for each of those that ask for one; it is given back a second after its owner was last drawn.</summary>
sealed class KeptPictures<TOwner, TPicture> where TOwner : notnull where TPicture : KeptPicture, new()
{
    const int FramesUntilForgotten = 60;

    readonly Dictionary<TOwner, TPicture> pictures = [];
    readonly List<TOwner> old = [];

    public int Frame { get; private set; }

    public void BeginFrame()
    {
        if (++Frame % FramesUntilForgotten != 0) return;
        foreach (var (owner, picture) in pictures)
            if (picture.LastFrame < Frame - FramesUntilForgotten) old.Add(owner);
        foreach (var owner in old)
        {
            pictures[owner].Sheet?.Dispose();
            pictures.Remove(owner);
        }
        old.Clear();
    }

    public TPicture For(TOwner owner)
    {
        if (!pictures.TryGetValue(owner, out var picture)) pictures[owner] = picture = new();
        picture.LastFrame = Frame;
        return picture;
    }
}
