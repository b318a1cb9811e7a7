namespace Game;

/// <summary>Tiles that wobble until their hint is over.</summary>
sealed class HintWobble
{
    readonly Dictionary<TileDisplay, Sequence> sequenceTable = [];

    public IEnumerable<Tile> Tiles => sequenceTable.Keys.Select(display => display.Tile);

    public void Run(TileDisplay display)
    {
        if (sequenceTable.ContainsKey(display)) return;
        display.Shine(true);
        var picture = display.Picture;
        var sequence = Sequence.On(display);
        foreach (var angle in (int[])[-12, 8, -5, 3, 0]) sequence.Then(picture.TurnTo(angle, 0.1f));
        sequence.Wait(0.3f).Loop();
        sequenceTable[display] = sequence;
    }

    public void Clear()
    {
        foreach (var (display, sequence) in sequenceTable)
        {
            sequence.Stop();
            if (!display.Exists()) continue;
            display.Shine(false);
            display.Picture.Rotation = 0;
        }
        sequenceTable.Clear();
    }
}
