namespace Gallery;

/// <summary>Walks to and fro with a pot that lies between its arms, from the front and from behind.</summary>
public sealed class PlateCarrier : Component
{
    const int Order = 100;

    /// <summary>The places between stay free for what the figure carries.</summary>
    static readonly int[] Steps = [0, 1, 3, 5];

    Figure figure = null!;
    WorldImage pot = null!;
    bool isBack;

    public void Begin(FigureData data, Node floor)
    {
        figure = Node.Add<Figure>();
        figure.Data = data;
        figure.Split("SE");
        for (var i = 0; i < figure.Slices.Count; i++) figure.Slices[i].Order = Order + (i < Steps.Length ? Steps[i] : i + 2);

        pot = new Node("pot", Node) { Size = new(0.36f), Pivot = new(0.5f, 0.12f) }.Add<WorldImage>();
        pot.Sprite = Resources.Get<Sprite>("icon/pot");

        var (middle, half) = (floor.WorldPosition, new Vector2(2.4f, 0));
        Node.Position = middle + half;
        Sequence.On(this)
            .Do(() => Turn(back: false)).Then(this.MoveTo(middle - half, 4, Ease.Linear))
            .Do(() => Turn(back: true)).Then(this.MoveTo(middle + half, 4, Ease.Linear))
            .Loop();
    }

    protected override void OnLateUpdate(float dt)
    {
        if (pot.Exists()) pot.Node.WorldPosition = figure.Bone(isBack ? "Cuisine_back" : "Cuisine_front")?.WorldPosition ?? default;
    }

    void Turn(bool back)
    {
        isBack = back;
        figure.Flip = back;
        figure.Play(back ? "05_serving_back" : "04_serving_front");
        pot.Node.Order = Order + (back ? 2 : 4);
    }
}
