using System.Text;

namespace Engine.Tests;

public sealed class PageViewTests : IHttp, IDisposable
{
    readonly TestGame game = new();
    string page = "";

    public void Dispose() => game.Dispose();

    public Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default) =>
        Task.FromResult(new HttpReply(HttpOutcome.Reply, 200) { Body = Encoding.UTF8.GetBytes(page) });

    [Theory]
    [InlineData("<div>", 4000, true)]
    [InlineData("<ul><li>", 1_000_000, false)]
    public void Elements_in_each_other_neither_end_the_game_nor_hold_it_up(string element, int count, bool isShown)
    {
        game.Start("""<Scene><Canvas><PageView name="page" size="300 300" /></Canvas></Scene>""");
        ((TestMachine)game.Driver.Loop.Machine).Line = this;
        page = "<p>お知らせ</p>" + string.Concat(Enumerable.Repeat(element, count));

        Assert.Equal(isShown, game.Driver.Finish(game.Driver.Find<PageView>("page").Open("http://host/page.html")));
        Assert.Equal(isShown, game.Driver.Shows("お知らせ"));
    }
}
