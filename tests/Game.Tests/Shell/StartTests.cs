using Engine;

/// <summary>Screens that lead on by themselves have no button by which a player could leave them.</summary>
public sealed class StartTests : ShellTest
{
    [Theory]
    [InlineData("Blank", "game/boot")]
    [InlineData("Download", "home/first")]
    public void What_fails_unexpectedly_leads_back_to_the_title(string screen, string request)
    {
        new AssetSource(Path.GetDirectoryName(Machine.ContentFolders[^1])!, IsPublished: false).Use();
        Server[request] = static () => throw new InvalidDataException("Nobody has thought of this.");
        Driver.Start(screen);
        Driver.Until(() => Driver.Shows(StringDefine.TITLE_TRANSITION_MESSAGE));
        Assert.False(LoadingManager.Instance.IsShow);
        Server["game/boot"] = static () => ScriptedServer.Good(new GameBootResponse { Action = new() });
        Driver.Run(seconds: 1);
        Driver.Tap("acceptButton");

        Reach("Title");
    }
}
