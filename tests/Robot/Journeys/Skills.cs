namespace Robot.Journeys;

/// <summary>
/// Films the skills of all partners and then the boosters, and tells when each sound is heard: <c>skills --pictures out</c>.
/// With <c>partner=100050001</c> that one alone, with <c>--boosters</c> only these. <c>step=6</c> takes fewer pictures, <c>seconds=12</c> also shows a lasting skill's end.
/// </summary>
sealed class Skills : Journey
{
    const int Stage = 10200012;

    Driver driver = null!;
    string? folder;
    int step, seconds;

    static FieldManager Field => Scenes.AllOf<FieldManager>().Single();
    static SkillManager Manager => Scenes.AllOf<SkillManager>().Single();

    public override void Run(Driver driver, Arguments arguments)
    {
        (this.driver, folder, step, seconds) = (driver, arguments.Pictures, arguments.Number("step", 3), arguments.Number("seconds", 1));
        new Start().Run(driver, new([]));
        int[] partners = arguments.Values.TryGetValue("partner", out var one) ? [int.Parse(one)]
            : arguments.Has("boosters") ? [] : [.. Enumerable.Range(1, 11).Select(group => 100000001 + group * 10000)];
        foreach (var partner in partners)
        {
            Begin(partner);
            DebugOptions.Current.DebugSkillMax();
            Film($"{partner}", () => driver.Find("skillButton"));
        }
        if (one is not null) return;
        for (var i = 0; i < 4; i++)
        {
            Begin(100010001);
            Film($"booster-{i}", () => Scenes.AllOf<SkillButtonView>()[i].Node);
        }
    }

    /// <summary>Some pairs are taken, so that every skill finds something to do.</summary>
    void Begin(int partner)
    {
        new PuzzleOptions { StageId = Stage, CharacterId = partner }.Play();
        driver.Run(seconds: 1);
        driver.Until(() => driver.Shows("menuButton") && driver.Find<CustomButton>("menuButton").Interactable);
        for (var i = 0; i < 3; i++) TakePair(driver.Run);
        driver.Run(seconds: 1);
    }

    void Film(string name, Func<Node> button)
    {
        int picture = 0, heard = driver.Sounds.Count;
        var start = Time.FrameCount;
        Shoot(0.4f);
        driver.Tap(button().WorldPosition * 100);
        for (var i = 0; i < 5; i++)
        {
            Shoot(0.6f);
            if (Manager.IsPlayerSelect) Tap(Field.Board.Remaining.Where(Field.Board.IsUncovered).ElementAt(i * 2 + 1), Shoot);
        }
        driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);
        TakePair(Shoot);
        Shoot(seconds);
        foreach (var sound in driver.Sounds.Skip(heard)) Console.WriteLine($"{name} {(sound.Frame - start) * Driver.FrameTime:0.00} {sound.Name}");

        void Shoot(float seconds)
        {
            for (var frames = (int)(seconds / Driver.FrameTime); frames > 0; frames -= step)
            {
                driver.Frames(step);
                if (folder is not null) driver.Save(Path.Combine(folder, name, $"{picture++ * step / 60f:0.00}.png"));
            }
        }
    }

    void TakePair(Action<float> run)
    {
        if (Field.Board.FindPair() is not { } pair) return;
        Tap(pair.Tile1, run);
        if (!pair.Tile2.Acquired) Tap(pair.Tile2, run);
    }

    void Tap(Tile tile, Action<float> run)
    {
        driver.Tap(Field.Node.Scene.Camera.ToScreen(Field.Display(tile).Node.WorldPosition));
        run(0.3f);
    }
}
