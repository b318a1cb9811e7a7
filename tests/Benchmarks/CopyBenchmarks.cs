/*
 * Compares two ways of making the same list of 60 rows under one parent. SetUp parses the template
 * into a plan once, so Copy measures building from the plan and not reading XML. ByHand creates
 * the nodes and components one by one. Both destroy their root before they return, which keeps the
 * parent equally empty for each call.
 */
using System.Text;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>A copy of a large template beside code that makes the same nodes and components; neither is laid out.</summary>
[MemoryDiagnoser]
public class CopyBenchmarks
{
    const int Rows = 60;

    Loop loop = null!;
    TemplatePlan plan = null!;
    Node parent = null!;

    [GlobalSetup]
    public void SetUp()
    {
        loop = new(new TestMachine(), typeof(CopyBenchmarks).Assembly);
        // Each row makes six nodes: the panel, its icon, two texts, the button and the label.
        // Sixty rows make 360, and ByHand has to follow each change made here, or the two no
        // longer do the same work.
        const string row = """
            <Panel name="row" color="#FFFFFF" height="130">
              <Image name="icon" size="98 98" />
              <Text name="nameText" text="たまごやき" fontSize="30" />
              <Text name="limitText" text="あと3日" fontSize="22" />
              <Button name="button"><Text name="label" text="もらう" /></Button>
            </Panel>
            """;
        var xml = $"<Node>{string.Concat(Enumerable.Repeat(row, Rows))}</Node>";
        plan = loop.Content.Plan("rows", Encoding.UTF8.GetBytes(xml), static (_, _) => null);
        parent = new("parent");
    }

    [GlobalCleanup]
    public void CleanUp() => loop.Dispose();

    [Benchmark(Baseline = true)]
    public void ByHand()
    {
        var root = new Node("root", parent);
        for (var i = 0; i < Rows; i++)
        {
            var row = new Node("row", root) { Rule = new() { Height = 130 } };
            row.Add<Panel>().Color = Color.White;
            new Node("icon", row) { Rule = new() { Width = 98, Height = 98 } }.Add<Image>();
            AddText("nameText", row, "たまごやき", 30);
            AddText("limitText", row, "あと3日", 22);
            var button = new Node("button", row) { Rule = new() };
            button.Add<Button>();
            // The template gives this label no size, so 28 has to be spelled out here.
            AddText("label", button, "もらう", 28);
        }
        // Without this, rows would pile up under the parent from call to call, and later calls
        // would be measured with a fuller tree.
        root.DestroyNow();
    }

    [Benchmark]
    public void Copy()
    {
        var root = new Node("root", parent, loop.World);
        Node.Begin(plan.Build(root));
        root.DestroyNow();
    }

    static void AddText(string name, Node parent, string value, float size)
    {
        var text = new Node(name, parent) { Rule = new() }.Add<Text>();
        text.Value = value;
        text.FontSize = size;
    }
}
