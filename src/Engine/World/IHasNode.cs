namespace Engine;

/// <summary>What stands at a place: a node itself, or a component on one. Tweens and look-ups take either.</summary>
public interface IHasNode
{
    Node Node { get; }
}
