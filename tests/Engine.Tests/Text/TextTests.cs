namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>At size 10 a Japanese character is 10 wide; a stroke stands between the lines.</summary>
    [Theory]
    [InlineData("あいうえお", 30, "あいう|えお")]
    [InlineData("あいう、えお", 30, "あい|う、|えお")]
    [InlineData("あい（うえお", 30, "あい|（うえ|お")]
    [InlineData("あいうっえお", 30, "あい|うっえ|お")]
    [InlineData("あいコーヒー", 30, "あい|コー|ヒー")]
    [InlineData("あいう……え", 40, "あい|う……え")]
    [InlineData("あい\\nうえお", 90, "あい|うえお")]
    [InlineData("あいpan", 30, "あい|pan")]
    [InlineData("pan cake", 30, "pan |cake")]
    [InlineData("あ 12,345", 40, "あ |12,345")]
    [InlineData("あｘ5", 23, "あｘ5")]
    [InlineData("pan panう、おかき", 70, "pan panう、|おかき")]
    [InlineData("野菜を買う人", 40, "野菜を|買う人")]
    [InlineData("この店のお茶", 50, "この店の|お茶")]
    [InlineData("買う買う買う", 30, "買う買|う買う")]
    [InlineData("ありました。買う", 60, "ありました。|買う")]
    [InlineData("やきたての パンだよ", 60, "やきたての |パンだよ")]
    [InlineData("あいう えおか", 50, "あいう |えおか")]
    [InlineData("あ いうえおか", 50, "あ いうえ|おか")]
    [InlineData("あい<color=red>うえ</color>お", 30, "あいう|えお")]
    [InlineData("さしすせそさしすせそさしすせ", 120, "さしすせそさしすせそ|さしすせ")]
    [InlineData("a<b>c", 90, "a<b>c")]
    [InlineData("か\u3099き", 90, "がき")]
    public void Breaks_lines(string text, float width, string expected)
    {
        game.Start("<Scene />");
        var block = TextBlock.Get(new(text, "ExtraBold", 10, null, 1.3f, width, null));

        var letters = RichText.Parse(text).Where(letter => letter.Character != '\n').Select(letter => char.ConvertFromUtf32(letter.Character)).ToList();
        var next = 0;
        var lines = block.Lines.Select(line => string.Concat(line.Runs.SelectMany(run => Enumerable.Range(0, run.Length)).Select(_ => letters[next++])));
        Assert.Equal(expected, string.Join('|', lines));
    }

    [Theory]
    [InlineData('가'), InlineData('\uFEFF')]
    public void Shows_that_there_is_a_letter_which_no_font_has(char letter)
    {
        game.Start($"<Scene><Canvas><Text name='x' width='300' text='{letter}' /></Canvas></Scene>");
        Assert.Contains(Renderer.Draw(game.Driver.Find<Text>("x").Node, new(300, 40)).Pixels.ToArray(), static pixel => pixel.A > 0.5f);
    }

    [Fact]
    public void Shrinks_until_it_fits_and_then_wraps()
    {
        game.Start("<Scene />");
        TextBlock Set(string text, float? height) => TextBlock.Get(new(text, "ExtraBold", 28, 20, 1.3f, 100, height));

        Assert.Equal(25 * 1.3f, Set("あいうえ", null).Height, 0.01f);
        Assert.Equal(2 * 20 * 1.3f, Set("あいうえおか", null).Height, 0.01f);
        Assert.InRange(Set("あいうえおかき", 60).Height, 40, 60);
    }

    [Fact]
    public void Shows_so_many_letters_without_moving_the_lines()
    {
        game.Start("""<Scene><Canvas><Text name="x" width="300" text="あいう" /></Canvas></Scene>""");
        var text = game.Driver.Find<Text>("x");
        var whole = Ink();

        text.ShownLetters = 2;
        var part = Ink();

        Assert.Equal(whole.Left, part.Left);
        Assert.InRange(part.Right, whole.Left + 28, whole.Right - 20);

        (int Left, int Right) Ink()
        {
            var picture = Renderer.Draw(text.Node, new(300, 40));
            var columns = Enumerable.Range(0, 300).Where(x => Enumerable.Range(0, 40).Any(y => picture.Pixels[y * 300 + x].A > 0.5f)).ToList();
            return (columns[0], columns[^1]);
        }
    }
}
