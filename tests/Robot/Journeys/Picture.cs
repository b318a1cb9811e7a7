/*
 * Draws one named thing and writes it to a file. A path under "Scenes/" starts that scene with the
 * server; any other is taken as a template and copied onto a bare canvas. Both then run for a
 * moment before the picture is saved.
 */
namespace Robot.Journeys;

/// <summary>Saves one template or scene as a picture: <c>picture Widgets/Button button.png text=OK</c>.</summary>
sealed class Picture : Journey
{
    public override bool NeedsWords => true;

    public override bool NeedsServer(Arguments arguments) => arguments.Words is [var path, ..] && path.StartsWith("Scenes/");

    public override void Run(Driver driver, Arguments arguments)
    {
        if (arguments.Words is not [var path, var file]) throw new ArgumentException("Expected the path of a template and the picture's file.");
        if (path.StartsWith("Scenes/")) driver.Start(path["Scenes/".Length..]);
        else Show(path, arguments);
        driver.Run(seconds: arguments.Values.TryGetValue("after", out var after) ? float.Parse(after) : 0.5f);
        driver.Save(file);
    }

    static void Show(string path, Arguments arguments)
    {
        var canvas = new Node("canvas");
        canvas.Add<Canvas>();
        var page = new Node("page", canvas) { Size = new(Screen.Width, Screen.Height) };
        page.Add<Panel>().Color = Color.Parse(arguments.Values.GetValueOrDefault("page", "#F6DFB8"));
        // "page" and "after" steer the journey itself, so they are kept from the template, which
        // gets the other values.
        Templates.Use(path, arguments.Values.Where(value => value.Key is not ("page" or "after")).ToDictionary()).Copy(canvas);
    }
}
