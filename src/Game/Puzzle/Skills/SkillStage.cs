/*
 * Plays the pictures and sounds that belong to a skill, reading tile positions and sprites through
 * the field manager. Run picks one case per skill: some are awaited until the tiles have settled,
 * while the trails of DoubleGet, ComboFever and ComboUp are started and left to run by themselves.
 * Tiles must already hold their new state when Run is called, since Alter reads the new food from
 * the tile. The hint wobble is shared: Hint and ShowPairs add to it, Helper reads its tiles, and
 * EndHints clears it.
 */
namespace Game;

/// <summary>How the skills look on the board.</summary>
public sealed class SkillStage : Component
{
    /// <summary>
    /// These are the waits in seconds inside Run. AlterationTime is only a minimum, because a late
    /// tile in a long list can take longer.
    /// </summary>
    const float SwapTime = 0.5f, AlterationTime = 1.5f, UndoTime = 0.8f, DigTime = 0.45f;

    [Wired] FieldManager fieldManager = null!;
    [Wired] TileShufflePerformer tileShuffle = null!;
    [Wired] PellowindTilePerformer pellowindTiles = null!;
    [Wired] EffectPool doubleGet = null!;
    [Wired] EffectPool alteration = null!;
    [Wired] EffectPool foxfire = null!;
    [Wired] EffectPool ripples = null!;
    [Wired] EffectPool exchange = null!;
    [Wired] EffectPool magnifier = null!;
    [Wired] EffectPool landing = null!;
    [Wired] EffectPool leaves = null!;
    [Wired] EffectPool digging = null!;
    [Wired] EffectPool feathers = null!;

    readonly HintWobble hints = new();

    /// <summary>Shows what a skill has done to these tiles.</summary>
    public async Task Run(SkillType type, IReadOnlyList<Tile> changed)
    {
        switch (type)
        {
            case SkillType.Undo:
                fieldManager.PutBack(changed);
                await Wait.Seconds(UndoTime);
                // The marks come after the wait, because Burst takes each tile's position at the
                // moment of the call.
                Burst(landing, changed);
                break;
            case SkillType.Shuffle:
                await tileShuffle.Run(fieldManager);
                break;
            case SkillType.Swap or SkillType.Slide:
                SoundManager.Instance.PlaySE(type == SkillType.Swap ? SeName.SE_PUZZLE_CHANGE : SkillLook.VoiceOf(type));
                // Leaves burst before MoveTiles is called, whereas the exchange marks of a swap
                // wait until SwapTime has passed.
                if (type == SkillType.Slide) Burst(leaves, changed);
                fieldManager.MoveTiles(changed);
                foreach (var tile in changed) Lift(fieldManager.Display(tile).Picture);
                await Wait.Seconds(SwapTime);
                if (type == SkillType.Swap) Burst(exchange, changed);
                break;
            case SkillType.Hint:
                SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_TIPS);
                foreach (var tile in changed) hints.Run(fieldManager.Display(tile));
                Burst(magnifier, changed);
                break;
            case SkillType.PelloWind:
                await pellowindTiles.Change([.. changed.Select(fieldManager.Display)], fieldManager.GetItemSprite(PuzzleConst.PELLOWIND_TILE_ID));
                break;
            case SkillType.Drop:
                Burst(digging, changed);
                foreach (var display in changed.Select(fieldManager.Display))
                {
                    display.Shine(true);
                    display.Picture.ShakeTurn(12, 14, DigTime);
                }
                await Wait.Seconds(DigTime);
                break;
            case SkillType.TileChange:
                // Without this check an empty list would still wait the full AlterationTime. Each
                // tile starts its turn 0.1 s after the one before and needs 0.95 s plus its delay:
                // the sixth ends at 1.45 s, within the 1.5 s, but a seventh ends at 1.55 s and
                // prolongs the wait.
                if (changed.Count > 0)
                    await Task.WhenAll([Wait.Seconds(AlterationTime), .. changed.Select((tile, i) => Alter(fieldManager.Display(tile), i * 0.1f))]);
                break;
            case SkillType.DoubleGet:
                // Zigzags up to the right: the first marks are at (-2.7, -1.1) and (-1.8, -1.5),
                // the seventh at (2.7, 2.5).
                Trail(doubleGet, 7, i => new(-2.7f + 0.9f * i, -1.6f + 0.6f * i + (i % 2 == 0 ? 0.5f : -0.5f))).Forget();
                break;
            case SkillType.ComboFever:
                // Twelve steps of 30 degrees close an ellipse around (0, 0.6), 3 wide and 3.9 high
                // from its centre.
                Trail(foxfire, 12, i => new Vector2(0, 0.6f) + new Vector2(3, 3.9f) * (i * 30f - 90).OnUnitCircle()).Forget();
                break;
            case SkillType.ComboUp:
                Trail(ripples, 7, i => new(-2.4f + 0.4f * i + (i % 2 == 0 ? 0.4f : -0.4f), -3.8f + 1.4f * i)).Forget();
                break;
            case SkillType.Helper:
                // The feathers go to the tiles that wobble as hints, not to the changed ones.
                Burst(feathers, hints.Tiles);
                break;
        }
    }

    /// <summary>A tile leaves together with its partner.</summary>
    public void Grab(params IEnumerable<Tile> pair) => Burst(doubleGet, pair);

    /// <summary>Every pair that is free wobbles, and the others step back.</summary>
    public void ShowPairs(Board board)
    {
        hints.Clear();
        // Everything is grayed first, so that the loop below only has to bring back the tiles that
        // have a partner.
        foreach (var display in fieldManager.TileDisplays) display.GrayOut(true);
        // Only free tiles are grouped, so a food with one free tile and one covered tile drops
        // out, while three free tiles of one food all wobble.
        var pairs = board.Remaining.Where(board.IsFree).GroupBy(tile => tile.TileID).Where(food => food.Count() > 1);
        foreach (var display in pairs.SelectMany(food => food).Select(fieldManager.Display))
        {
            display.GrayOut(false);
            hints.Run(display);
        }
    }

    public void EndHints() => hints.Clear();

    void Burst(EffectPool effect, IEnumerable<Tile> tiles)
    {
        foreach (var tile in tiles) effect.Run(fieldManager.Display(tile).Node.WorldPosition);
    }

    /// <summary>The partner crosses the table and leaves its marks: paws over the board, fires around it, hops up to the combo.</summary>
    async Task Trail(EffectPool marks, int steps, Func<int, Vector2> place)
    {
        for (var i = 0; i < steps; i++)
        {
            marks.Run(place(i));
            // The last mark is followed by a pause too, so seven steps take about 0.49 s.
            await Wait.Seconds(0.07f);
        }
    }

    /// <summary>
    /// Growing takes 0.2 s and shrinking 0.25 s, so the lift is over before the 0.5 s of SwapTime
    /// end.
    /// </summary>
    static void Lift(Node picture) =>
        Sequence.On(picture).Then(picture.ScaleTo(1.2f, SwapTime * 0.4f, Ease.OutQuad)).Then(picture.ScaleTo(1, SwapTime * 0.5f, Ease.OutBack));

    /// <summary>The tile trembles, is clawed, turns over and shows its new food.</summary>
    async Task Alter(TileDisplay display, float delay)
    {
        const float half = 0.14f, tremble = 0.35f;
        display.Shine(true);
        // All tiles begin to tremble together; the delay only makes the later ones tremble longer
        // before they are clawed.
        display.Picture.ShakeTurn(10, 10, tremble + delay);
        await Wait.Seconds(tremble + delay);
        alteration.Run(display.Node.WorldPosition);
        await Wait.Seconds(0.12f);
        await Wait.For(display.Picture.ScaleXTo(0, half, Ease.InQuad));
        // The sprite is exchanged while the picture has no width, so the change itself is not
        // seen.
        display.SetItemImage(fieldManager.GetItemSprite(display.Tile.TileID));
        await Wait.For(display.Picture.ScaleXTo(1, half, Ease.OutBack));
        await Wait.Seconds(0.2f);
        display.Shine(false);
    }
}
