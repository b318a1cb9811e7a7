namespace Engine.Tests;

public sealed class DriverTests
{
    [Theory]
    [InlineData("hidden", "is hidden")]
    [InlineData("covered", "is covered by Test/canvas/cover")]
    [InlineData("disabled", "is disabled")]
    [InlineData("はい", null)]
    [InlineData("canvas/free", null)]
    [InlineData("nobody", "There is no \"nobody\"")]
    public void Only_what_a_person_could_tap_is_tapped(string name, string? refusal)
    {
        using var game = new TestGame().Start("""
            <Scene>
              <Canvas name="canvas">
                <Button name="hidden" y="300" size="100 50" visible="no" />
                <Button name="covered" y="200" size="100 50" />
                <Button name="disabled" y="100" size="100 50" interactable="no" />
                <Button name="free" size="100 50"><Text text="はい" /></Button>
                <Panel name="cover" y="200" size="100 50" />
              </Canvas>
            </Scene>
            """);
        var clicks = 0;
        foreach (var button in Scenes.Active.Node.All<Button>()) button.Clicked.Add(() => clicks++);

        var failure = Record.Exception(() => game.Driver.Tap(name));

        Assert.Equal(refusal is null ? 1 : 0, clicks);
        Assert.Contains(refusal ?? "", failure?.Message ?? "");
        Assert.Equal(refusal is null, failure is null);
    }
}
