using App;

namespace Puzzles;

/// <summary>The flock: birds sweep over the board, each takes hold of tiles, and all fly off together.</summary>
public sealed class PellowindGimmickPerformer : Component
{
    const float Arrival = 2.3f, Lift = 0.4f, Exit = 1.6f, Way = 10;

    [Wired] WorldImage[] pellowinds = [];
    [Wired] Particles feathers = null!;

    /// <summary>Wings up, wings down.</summary>
    [Setting] public Sprite[] Wings { get; set; } = [];

    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        Node.Visible = true;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_PELLOWIND_CHANGE);
        feathers.Play();
        var places = Grips(displays);
        for (int i = 0; i < pellowinds.Length; i++) Fly(pellowinds[i], places[i], i);
        await Wait.Seconds(Arrival);

        foreach (var display in displays)
        {
            display.Node.Order = 700 + display.Tile.SortValue / 4;
            Sequence.On(display)
                .Wait(0.02f * Math.Abs(display.Tile.Y - 10))
                .Then(display.Node.MoveBy(new(0, 0.35f), Lift, Ease.OutBack)).With(display.Picture.ShakeTurn(12, 6, Lift + 1));
        }
        foreach (var bird in pellowinds) bird.MoveBy(new(0, 0.35f), Lift, Ease.OutBack);
        await Wait.Seconds(Lift + 0.1f);

        foreach (var display in displays) Leave(display.Node, 0.05f * Loop.Random.NextSingle());
        foreach (var bird in pellowinds) Leave(bird.Node, 0);
        await Wait.Seconds(Exit);
        feathers.Stop();
        Node.Visible = false;
    }

    protected override void OnCreate() => Node.Visible = false;

    /// <summary>Each beats its wings at its own moment.</summary>
    protected override void OnUpdate(float dt)
    {
        const float beat = 0.11f;
        for (int i = 0; i < pellowinds.Length; i++) pellowinds[i].Sprite = Wings[((int)(Time.Now / beat) + i) % Wings.Length];
    }

    /// <summary>Each bird takes a tile of its own part of the board.</summary>
    Vector2[] Grips(IReadOnlyCollection<TileDisplay> displays)
    {
        Vector2[] places = [.. displays.Select(display => display.Node.WorldPosition).OrderBy(place => place.X + place.Y * 0.3f)];
        return [.. Enumerable.Range(0, pellowinds.Length).Select(i =>
            places.Length == 0 ? new Vector2(i - 4, 1) : places[i * places.Length / pellowinds.Length] + new Vector2(0, 0.55f))];
    }

    void Fly(WorldImage bird, Vector2 grip, int i)
    {
        float delay = 0.09f * i, height = i % 2 == 0 ? 1 : -1;
        bird.Node.WorldPosition = new(5.5f + i % 3, 4 - i);
        bird.Flip = false;
        bird.Node.Scale = new(2.4f);
        var points = new Vector2[] { new(2.5f, 3.6f * height), new(-2.6f, 2.2f * -height), new(-1.5f, 4.2f * height + 0.5f), grip };
        Sequence.On(bird).Wait(delay).Then(bird.Follow(points, Arrival - delay - 0.1f, Ease.InOutSine, world: true)).With(bird.ScaleTo(1, Arrival - delay - 0.1f));
    }

    static void Leave(Node node, float delay) => Sequence.On(node).Wait(delay).Then(node.MoveBy(new(-Way, 1.2f), Exit, Ease.InQuad));
}
