using App;
using Engine;

public sealed class DialogTests : ShellTest
{
    public DialogTests()
    {
        Open("Template");
        Dialogs.AddDialog(WebViewDialog.Create());
    }

    static Template.TemplateDialog A => Dialogs.GetDialog<Template.TemplateDialog>()!;
    static WebViewDialog B => Dialogs.GetDialog<WebViewDialog>()!;

    static bool IsBlurred => Scenes.AllOf<Blur>().Count > 0;
    bool IsGuarded => Driver.Find("frontTapGuard").IsShown;

    public static TheoryData<string, Action<DialogTests>, string> Crossings => new()
    {
        { "B over A", test => { Show(A); test.Settle(); Show(B); }, "B" },
        { "B while A opens", test => { Show(A); test.Driver.Frames(4); Show(B); }, "B" },
        { "A again while it closes", test => { Show(A); test.Settle(); A.Hide(); test.Driver.Frames(2); Show(A); }, "A" },
        { "A twice in one frame", _ => { Show(A); Show(A); }, "A" },
        { "A destroyed while it opens", test => { Show(A); test.Driver.Frames(4); A.Node.Destroy(); }, "" },
        { "A destroyed while it is open", test => { Show(A); test.Settle(); A.Node.Destroy(); }, "" },
        { "A destroyed while it closes", test => { Show(A); test.Settle(); A.Hide(); test.Driver.Frames(2); A.Node.Destroy(); }, "" },
        { "A hidden while it opens stays", test => { Show(A); test.Driver.Frames(4); Dialogs.HideDialog(); }, "A" },
    };

    [Theory, MemberData(nameof(Crossings))]
    public void Crossing_dialogs_leave_the_last_one_and_nothing_behind(string crossing, Action<DialogTests> cross, string open)
    {
        cross(this);
        Settle();

        Assert.Equal(open, string.Concat(A is { IsShow: true } ? "A" : "", B is { IsShow: true } ? "B" : ""));
        Assert.Equal(open != "", IsBlurred);
        Assert.False(IsGuarded, crossing);
        Assert.Equal(open != "", Dialogs.IsShow);

        int hidden = 0;
        using var listening = Dialogs.OnHideAllDialog.Subscribe(_ => hidden++);
        Dialogs.HideDialog();
        Settle();
        Assert.False(IsBlurred);
        Assert.Equal(open != "" ? 1 : 0, hidden);
    }

    [Fact]
    public void A_question_asked_while_the_last_one_closes_gets_its_own_answer()
    {
        var first = Dialogs.ShowCommonDialog("一", "").WaitAsync();
        Settle();
        Driver.Tap("acceptButton");
        Driver.Frames(2);
        var second = Dialogs.ShowCommonDialog("二", "").WaitAsync();
        Settle();

        Assert.True(first.IsCompleted);
        Assert.False(second.IsCompleted);
        Assert.True(Driver.Shows("二"));
        Driver.Key("Escape");
        Settle();
        Assert.False(second.Result);
    }

    static void Show(DialogBase dialog) => Dialogs.Show(dialog);

    void Settle() => Driver.Run(seconds: 0.6f);
}
