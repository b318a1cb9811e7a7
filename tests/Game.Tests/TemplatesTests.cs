using Engine;
using Gallery;

/// <summary>All templates and scenes of the game, read as the running program reads them.</summary>
public sealed class TemplatesTests
{
    [Fact]
    public void Every_template_and_scene_can_be_built()
    {
        using var driver = new Driver(new TestMachine(), typeof(GalleryMain).Assembly);

        var errors = Templates.CheckAll();

        Assert.True(errors.Count == 0, string.Join('\n', errors));
    }
}
