/*
 * Fills two grids with figures read through FigureFiles: one with the animations of the first
 * costume, one with several costumes. It then starts a PlateCarrier that uses the same figure
 * data. Without files it shows only a message.
 */
namespace Gallery;

/// <summary>A figure in all its animations and costumes, and one that carries a plate between its arms.</summary>
public sealed class FiguresPage : Component
{
    const int Fox = 100020001;

    [Wired] Node moves = null!;
    [Wired] Node costumes = null!;
    [Wired] Node floor = null!;
    [Wired] Text missingText = null!;
    [Wired] Template<Node> cell = null!;

    PlateCarrier? carrier;

    protected override void OnCreate()
    {
        var files = new FigureFiles(Fox);
        missingText.Node.Visible = files.Costumes.Count == 0;
        // Returning here leaves carrier null, which OnDestroy allows for.
        if (missingText.Node.Visible) return;

        var first = files.Read(files.Costumes[0]);
        foreach (var name in first.Names) Add(moves, first, name, name);
        // At most five costumes are read, each with its own data; the figures above all share that
        // of the first.
        foreach (var costume in files.Costumes.Take(5)) Add(costumes, files.Read(costume), "01_idle", costume);
        Add(costumes, first, "02_walk_front", "flip").Flip = true;

        // The carrier hangs under the scene's node and not under this page, so it does not go away
        // with the page.
        carrier = new Node("carrier", Node.Scene.Node) { Layer = "UI", Order = 1 }.Add<PlateCarrier>();
        carrier.Begin(first, floor);
    }

    /// <summary>
    /// Takes the carrier's node along, since it lies outside the page.
    /// </summary>
    protected override void OnDestroy() => carrier?.Node.Destroy();

    Figure Add(Node grid, FigureData data, string animation, string caption)
    {
        var copy = cell.Copy(grid);
        copy.Find<Text>("nameText")!.Value = caption;
        var figure = copy.Find<Figure>("figure")!;
        figure.Data = data;
        figure.Play(animation);
        return figure;
    }
}
