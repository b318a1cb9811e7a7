namespace Engine;

/// <summary>A place on a figure that moves with it.</summary>
public sealed class Bone
{
    readonly Figure figure;

    internal Bone(Figure figure, string name) => (this.figure, Name) = (figure, name);

    public string Name { get; }

    /// <summary>Up to date from the late updates on.</summary>
    public Vector2 WorldPosition =>
        figure.Exists() && figure.Pose is { } pose && Index < pose.BoneCount
            ? Vector2.Transform(pose.PlaceOf(Index), figure.ToNode * figure.Node.ToWorld)
            : default;

    internal int Index { get; set; }
}
