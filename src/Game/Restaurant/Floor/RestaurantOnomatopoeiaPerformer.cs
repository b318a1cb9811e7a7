namespace Game;

/// <summary>A heart or a note that rises from somebody who was tapped.</summary>
public sealed class RestaurantOnomatopoeiaPerformer : Component
{
    const int Heart = 3, Note = 5;
    const float Rise = 1.2f, Seconds = 1, Sway = 20;

    static readonly Vector2 offset = new(-0.36f, 0.2f);
    static readonly Vector2 HeartOffset = new(0, -0.3f);

    [Wired] WorldImage heartRenderer = null!;
    [Wired] WorldImage noteRenderer = null!;

    public async Task Initialize()
    {
        var pictures = await Task.WhenAll(AssetDataLoad.LoadOnomatopoeiaSprite(Heart).OrNothing(), AssetDataLoad.LoadOnomatopoeiaSprite(Note).OrNothing());
        (heartRenderer.Sprite, noteRenderer.Sprite) = (pictures[0], pictures[1]);
    }

    /// <summary>One of the two, drawn by lot.</summary>
    /// <param name="position">Seen from this node.</param>
    public void Run(Vector2 position) => Run(position, isHeart: Loop.Random.Next(2) == 0);

    /// <summary>A heart or a note, in place of what is still rising.</summary>
    public void Run(Vector2 position, bool isHeart)
    {
        this.StopTweens();
        (heartRenderer.Node.Alpha, noteRenderer.Node.Alpha) = (0, 0);
        if (isHeart)
        {
            var heart = heartRenderer.Node;
            RiseFrom(heart, position + offset + HeartOffset).With(Tween.Value(0, 4, Seconds, phase => heart.Rotation = Sway * MathF.Sin(phase), Ease.Linear));
        }
        else
        {
            RiseFrom(noteRenderer.Node, position + offset);
        }
    }

    static Sequence RiseFrom(Node picture, Vector2 position)
    {
        (picture.Position, picture.Alpha) = (position, 1);
        return Sequence.On(picture).Then(picture.MoveYTo(position.Y + Rise, Seconds, Ease.Linear)).With(picture.FadeTo(0, Seconds, Ease.OutSine));
    }
}
