/*
 * Drives the model screen through each combination its drop-down lists offer and collects the
 * figure data on the way. Walk nests the lists and relies on Choose, which sets a list entry, lets
 * frames pass and hands back its name, so the figure can be compared with what was chosen. Run
 * listens for logged errors during that walk, then hands the collected figures in groups to
 * SaveSheet, which draws each group on a temporary layer.
 */
using System.Numerics;

namespace Robot.Journeys;

/// <summary>
/// Plays every animation of every figure in every costume and model, and saves sheets on which all of them stand together:
/// <c>modelcheck --pictures out</c>. Any error in the log ends it.
/// </summary>
sealed class ModelCheck : Journey
{
    const int Columns = 8, Rows = 9;

    public override void Run(Driver driver, Arguments arguments)
    {
        var player = new Player(driver, arguments);
        new Start().Run(driver, new([]));
        player.PressOption("Model確認");
        player.Wait("characterDropdown");
        player.Save("first");
        foreach (var list in (string[])["characterDropdown", "skinDropdown", "animationDropdown"])
        {
            driver.Tap(list);
            player.Save(list);
            driver.Tap("option");
        }
        driver.Find<DropDown>("skeletonTypeDropdown").Value = 1;
        player.Save("puzzle");
        Log.Written += Refuse;
        // Walk is lazy, so ToArray makes the whole walk happen here, while Refuse still listens;
        // without it the errors would come after the handler is gone.
        var figures = Walk(driver).ToArray();
        Log.Written -= Refuse;
        Console.WriteLine($"{figures.Length} figures, {figures.Sum(figure => figure.Names.Count)} animations.");

        foreach (var sheet in figures.Chunk(Columns * Rows)) SaveSheet(player, sheet);
        player.Press("inversionButton");
        player.Save("mirrored");
        player.Press("titleButton", "tapStartButton");
    }

    static void Refuse(LogLevel level, string line)
    {
        if (level == LogLevel.Error) throw new InvalidOperationException(line);
    }

    /// <summary>Chooses everything that the lists offer, one after the other.</summary>
    static IEnumerable<FigureData> Walk(Driver driver)
    {
        var figure = driver.Find<Figure>("skeletonAnimation");
        foreach (var _ in Choose(driver, "characterDropdown"))
            foreach (var type in Choose(driver, "skeletonTypeDropdown"))
                foreach (var skin in Choose(driver, "skinDropdown"))
                {
                    foreach (var animation in Choose(driver, "animationDropdown"))
                        if (figure.Animation != animation) throw new InvalidOperationException($"{skin}, {type}: {figure.Animation} plays in place of {animation}.");
                    // One figure per costume, given out only after its animations have all been
                    // checked.
                    yield return figure.Data!;
                }
    }

    static IEnumerable<string> Choose(Driver driver, string list)
    {
        // The list is looked up anew on each turn, because a choice in an outer list may change
        // what the inner ones offer.
        for (var i = 0; i < driver.Find<DropDown>(list).Options.Length; i++)
        {
            driver.Find<DropDown>(list).Value = i;
            driver.Frames(3);
            yield return driver.Find<DropDown>(list).Options[i];
        }
    }

    static void SaveSheet(Player player, FigureData[] figures)
    {
        var sheet = new Node("sheet", Scenes.Active.Node) { Layer = "Front" };
        sheet.Add<Canvas>();
        var paper = new Node("paper", sheet);
        paper.Add<Panel>().Color = Color.Parse("#FFF4DF");
        for (var i = 0; i < figures.Length; i++)
        {
            // Offsets from the middle as shares of the screen: figure 0 stands at (-0.4375, 0.4),
            // and figure 71, the last of a full sheet, at (0.4375, -0.489).
            var place = new Vector2((i % Columns + 0.5f) / Columns - 0.5f, 0.5f - (i / Columns + 0.9f) / Rows);
            var figure = new Node("figure", sheet) { Position = place * new Vector2(Screen.Width, Screen.Height), Scale = new(0.85f) }.Add<Figure>();
            figure.Data = figures[i];
            figure.Play(figures[i].Names.First());
        }
        player.Save("sheet");
        sheet.Destroy();
    }
}
