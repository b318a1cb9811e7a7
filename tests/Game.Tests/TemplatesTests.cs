using Engine;
using Gallery;

/// <summary>All templates and scenes of the game, read as the running program reads them.</summary>
public sealed class TemplatesTests
{
    [Fact]
    public void Every_template_and_scene_can_be_built()
    {
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);

        List<string> missing = [];
        void Note(LogLevel level, string line) => missing.Add(line);
        Log.Written += Note;
        var errors = Templates.CheckAll();
        Log.Written -= Note;

        Assert.True(errors.Count == 0, string.Join('\n', errors));
        Assert.Empty(missing);
    }

    /// <summary>Its entries name scenes and dialogs as mere texts.</summary>
    [Fact]
    public void Every_entry_of_the_menu_leads_somewhere()
    {
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);
        driver.Start("Blank");
        var entries = Resources.Template<Node>("Home/Prefabs/Dialog/MenuDialog")!.Copy(Scenes.Active.Node).All<MenuDialogButton>();
        Assert.NotEmpty(entries);
        Assert.All(entries, entry => Assert.True(entry.Scene is null || Scenes.Exists(entry.Scene), entry.Scene));
        Assert.All(entries, entry => Assert.True(entry.Dialog is null || Resources.Template<DialogBase>(entry.Dialog) is not null, entry.Dialog));
    }
}
