/*
 * Checks how AssetFile hands out templates, scenes and sprites from written asset data, and what
 * stays usable once a file is closed or pixels are let go. Open turns XML text into bytes, passes
 * them through AssetFile.Write and opens the result, with an optional callback that finds objects
 * lying elsewhere. The scene and the copied nodes come from the TestGame that the tests share as a
 * field.
 */
using System.Text;

namespace Engine.Tests;

public sealed class AssetFileTests : IDisposable
{
    readonly TestGame game = new();

    public AssetFileTests() => _ = game.With("Red", """<Panel size="4 4" color="#FF0000" />""").Driver;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_downloaded_template_takes_its_pictures_from_other_files()
    {
        var sprite = new Sprite("cloud", Picture.Decode(Renderer.Draw(new("empty"), new(4, 4)).ToPng()));
        // Servers hand out templates that were made when their components still lay in other namespaces.
        var file = Open("Map/cloud.prefab", """<Image component="Weather.Entry" sprite="@Map/cloud_png"><Text name="nameText" /></Image>""",
            (name, type) => name == "Map/cloud_png" && type == typeof(Sprite) ? sprite : null);

        var template = file.Load<Template<Entry>>("Map/cloud.prefab")!;

        Assert.Same(sprite, template.Copy().Get<Image>()!.Sprite);
        Assert.Same(template, file.Load<Template<Entry>>("Map/cloud.prefab"));
        // The root carries an Entry, so asking for the same path as a Shelf or a Sprite gives null
        // instead of an exception.
        Assert.Null(file.Load<Template<Shelf>>("Map/cloud.prefab"));
        Assert.Null(file.Load<Sprite>("Map/cloud.prefab"));
        file.Close();
        // A loaded template must outlive its file, because this copy is made after Close.
        Assert.NotNull(template.Copy());
    }

    [Fact]
    public void An_open_file_brings_its_scene_and_cannot_be_opened_twice()
    {
        var file = Open("Events/Scenes/Fair.prefab", """<Scene><Node name="tent" /></Scene>""");

        game.Driver.Start("Fair");

        Assert.NotNull(Scenes.Active.Node.Find("tent"));
        Assert.Throws<InvalidOperationException>(() => Open("Events/Scenes/Fair.prefab", "<Scene />"));
        file.Close();
        Assert.False(Scenes.Exists("Fair"));
    }

    /// <summary>A game that has shown all its pictures must not keep them all in memory.</summary>
    [Fact]
    public void Pictures_that_no_node_holds_let_go_of_their_pixels_until_they_are_drawn_again()
    {
        var png = Renderer.Draw(game.Copy("Red"), new(4, 4)).ToPng();
        var (flat, inWorld, left) = (Load("flat"), Load("inWorld"), Load("left"));
        var parent = new Node("hidden") { Visible = false };
        new Node("flat", parent).Add<Image>().Sprite = flat;
        new Node("inWorld", parent).Add<WorldImage>().Sprite = inWorld;

        game.Driver.Loop.Tidy(hasSceneGone: true, room: 0);

        // Both held pictures keep their pixels although their parent is hidden, so being held
        // counts, not being visible. The one without a node answers false, yet ToPng still gives
        // the same bytes.
        Assert.Equal((true, true, false), (flat.Picture.CanLetGo, inWorld.Picture.CanLetGo, left.Picture.CanLetGo));
        Assert.Equal(png, left.Picture.ToPng());

        Sprite Load(string name) => AssetFile.Open(AssetFile.Write($"Map/{name}.png", png)).Load<Sprite>($"Map/{name}.png")!;
    }

    static AssetFile Open(string path, string xml, Func<string, Type, object?>? find = null) =>
        AssetFile.Open(AssetFile.Write(path, Encoding.UTF8.GetBytes(xml)), find);
}
