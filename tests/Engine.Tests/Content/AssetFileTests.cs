using System.Text;

namespace Engine.Tests;

public sealed class AssetFileTests : IDisposable
{
    readonly TestGame game = new();

    public AssetFileTests() => _ = game.Driver;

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
        Assert.Null(file.Load<Template<Shelf>>("Map/cloud.prefab"));
        Assert.Null(file.Load<Sprite>("Map/cloud.prefab"));
        file.Close();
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

    static AssetFile Open(string path, string xml, Func<string, Type, object?>? find = null) =>
        AssetFile.Open(AssetFile.Write(path, Encoding.UTF8.GetBytes(xml)), find);
}
