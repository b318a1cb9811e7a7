#define APP_DEBUG_LOG
using Desktop;
using Engine;

public sealed class TraceTests
{
    /// <summary>Colours are for terminals: neither their names nor their signs may reach a file.</summary>
    [Fact]
    public void Traces_arrive_as_they_were_written()
    {
        var output = new StringWriter();
        void Write(LogLevel level, string line) => Terminal.Write(output, level, line);
        Log.Written += Write;
        UtilDebug.LogBlack("黒");
        UtilDebug.LogBlue("Home → <color=red>Shop</color>");
        UtilDebug.LogErrorFormat("{0}/{1}", 1, 2);
        UtilDebug.Assert(true, "fine");
        UtilDebug.Assert(null, "missing");
        Log.Written -= Write;

        Assert.Equal(["Info: 黒", "Info: Home → <color=red>Shop</color>", "Error: 1/2", "Error: missing"], output.ToString().TrimEnd().Split(Environment.NewLine));
    }

    [Fact]
    public void What_a_server_sends_gives_the_terminal_no_orders()
    {
        var output = new StringWriter { NewLine = "\n" };
        Terminal.Write(output, LogLevel.Error, "No file '\e]0;title\a\u009b31mごはん'.\n\tat Game");
        Assert.Equal("Error: No file '?]0;title??31mごはん'.\n\tat Game\n", output.ToString());
    }
}
