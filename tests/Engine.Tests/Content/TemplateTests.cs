/*
 * Checks that XML templates become node trees whose components have their marked members filled
 * in, and that mistakes are reported with file, line and node. Frame, Shelf and Entry are small
 * components that the XML names; their Wired members are matched to nodes by name and their
 * Setting members to attributes. The tests register XML on a TestGame, then either copy it and
 * look at the result or let Templates.CheckAll collect the errors.
 */
namespace Engine.Tests;

public sealed class Frame : Component
{
    [Wired] public Text title = null!;
    /// <summary>
    /// The given name replaces the member's own, so this is filled from the node cornerButton and
    /// not from one called close.
    /// </summary>
    [Wired("cornerButton")] public Button close = null!;
    [Wired] public Image[] stars = null!;
    /// <summary>
    /// Nullable, so a missing node leaves it null; a missing title, which is not nullable, is an
    /// error.
    /// </summary>
    [Wired] public Image? ribbon;
}

public sealed class Shelf : Component
{
    [Wired] public Template<Entry> row = null!;
}

public sealed class Entry : Component
{
    [Wired] public Text nameText = null!;
    [Setting] public float Price { get; set; }
    [Setting] public string[] Tags { get; set; } = [];
}

public sealed class TemplateTests
{
    /// <summary>
    /// Values in braces are parameters with a default after the equals sign: without body the panel
    /// is 640 by 900. What a Use element gives replaces the default.
    /// </summary>
    const string Dialog = """
        <Node>
          <Panel name="body" size="{body=640 900}">
            <Slot />
            <Text name="title" text="{title=}" />
            <Button name="cornerButton" visible="{corner=yes}"><Text name="label" text="x" /></Button>
          </Panel>
        </Node>
        """;

    [Fact]
    public void A_component_on_a_used_template_is_wired_from_both_files()
    {
        using var game = new TestGame().With("DialogFrame", Dialog).With("Shop", """
            <Use template="DialogFrame" component="Frame" title="お店" body="500 600" corner="no" alpha="0.5">
              <Image name="stars" repeat="3" x="{i}" />
              <Set node="title" color="#FF0000" />
            </Use>
            """);

        var root = game.Copy("Shop");

        var frame = root.Get<Frame>()!;
        Assert.Equal("お店", frame.title.Value);
        Assert.Equal(new Color(1, 0, 0), frame.title.Color);
        Assert.False(frame.close.Node.Visible);
        // The repeat makes three images and i counts from 0, so x runs 0, 1, 2; the array collects
        // the three nodes of one name.
        Assert.Equal([0f, 1, 2], frame.stars.Select(star => star.Node.Rule.X));
        Assert.Null(frame.ribbon);
        Assert.Equal(new Vector2(500, 600), root.Find("body")!.Size);
        Assert.Equal(0.5f, root.Alpha);
    }

    [Fact]
    public void A_kept_template_makes_copies_with_their_own_wires()
    {
        using var game = new TestGame().With("Shelf", """
            <Node component="Shelf">
              <Template name="row"><Panel component="Entry" price="1.5" tags="new, sweet"><Text name="nameText" /></Panel></Template>
            </Node>
            """);
        var shelf = game.Copy("Shelf").Get<Shelf>()!;

        var (first, second) = (shelf.row.Copy(shelf.Node), shelf.row.Copy(shelf.Node));
        var twin = first.Node.Source.Copy(shelf.Node).Get<Entry>()!;

        // Two copies of row and the twin make three; the Template element itself adds no child.
        Assert.Equal(3, shelf.Node.Children.Count);
        Assert.NotSame(first.nameText, second.nameText);
        Assert.Same(twin.Node, twin.nameText.Node.Parent);
        Assert.Equal((1.5f, "new|sweet"), (first.Price, string.Join('|', first.Tags)));
    }

    [Theory]
    [InlineData("""<Node component="Frame" />""", "Broken.xml(1)", "Frame.title: below <Node> there is no node \"title\"")]
    [InlineData("<Node>\n<Text name=\"a\" colour=\"#FFFFFF\" /></Node>", "Broken.xml(2)", "<Text name=\"a\"> has no \"colour\"")]
    [InlineData("""<Text buttom="4" />""", "Broken.xml(1)", ", top, bottom, edges, width,")]
    [InlineData("<Node>\n\n<Text name=\"a\" color=\"red\" /></Node>", "Broken.xml(3)", "color=\"red\" must be a colour like #RRGGBB")]
    [InlineData("""<Node><Buton /></Node>""", "Broken.xml(1)", "there is no component \"Buton\"")]
    [InlineData("""<Node><Use template="Label" /></Node>""", "Broken.xml(1)", "Label.xml needs text=\"…\"")]
    [InlineData("""<Node component="Entry"><Text name="nameText" /><Text name="nameText" /></Node>""", "Broken.xml(1)", "there are 2 nodes \"nameText\"")]
    [InlineData("""<Node component="Entry"><Image name="nameText" /></Node>""", "Broken.xml(1)", "carries no Text but Image")]
    [InlineData("""<Node component="Shelf" />""", "Broken.xml(1)", "there is no <Template name=\"row\">")]
    [InlineData("<Node>\n<Text></Node>", "Broken.xml(2)", "Text")]
    public void A_mistake_names_its_file_line_and_node(string xml, string place, string message)
    {
        using var game = new TestGame().With("Label", """<Text text="{text}" />""").With("Broken", xml);
        _ = game.Driver;

        var error = Templates.CheckAll()[0];

        Assert.Contains(place, error);
        Assert.Contains(message, error);
    }
}
