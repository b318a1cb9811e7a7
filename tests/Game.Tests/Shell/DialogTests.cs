/*
 * Checks how dialogs share the screen when they are asked, closed or destroyed at awkward moments.
 * Ask starts a question without waiting, and its title goes into the answers once it has been
 * closed. The tests steer time closely: a few frames land in the middle of an opening or closing,
 * Settle waits until it is over. What is then seen, tapped and answered is compared with the
 * expected order.
 */
using Engine;

public sealed class DialogTests : ShellTest
{
    readonly List<string> answers = [];

    public DialogTests() => Open("Template");

    static bool IsBlurred => Scenes.AllOf<Blur>().Count > 0;
    bool IsGuarded => Driver.Find("frontTapGuard").IsShown;

    /// <summary>What is asked when, and in which order the player then meets the questions.</summary>
    public static TheoryData<string, Action<DialogTests>, string> Crossings => new()
    {
        { "one over another", test => { test.Ask("A"); test.Settle(); test.Ask("B"); }, "BA" },
        { "one while another opens", test => { test.Ask("A"); test.Driver.Frames(4); test.Ask("B"); }, "BA" },
        { "two in one frame", test => { test.Ask("A"); test.Ask("B"); }, "BA" },
        { "one while another closes", test => { test.Ask("A"); test.Settle(); test.Driver.Key("Escape"); test.Driver.Frames(2); test.Ask("B"); }, "B" },
        { "one while the one below comes back", test => { test.Ask("A"); test.Ask("B"); test.Settle(); test.Driver.Key("Escape"); test.Driver.Frames(4); test.Ask("C"); }, "CA" },
        { "a question below an error", test => { test.Ask("E", DialogType.Error); test.Settle(); test.Ask("A"); test.Ask("F", DialogType.Front); }, "EFA" },
        { "an error above a question above a dialog", test => { test.Ask("A"); test.Ask("F", DialogType.Front); test.Settle(); test.Ask("E", DialogType.Error); }, "EFA" },
        { "a dialog that is destroyed while it opens", test => { test.Ask("A"); test.Driver.Frames(4); Dialogs.CurrentShowDialog!.Node.Destroy(); test.Ask("B"); }, "B" },
        { "Escape while a dialog opens", test => { test.Ask("A"); test.Driver.Frames(4); test.Driver.Key("Escape"); }, "A" },
        { "Escape while a request runs", test => { test.Ask("A"); test.Settle(); using (LoadingManager.Instance.Cover()) test.Driver.Key("Escape"); }, "A" },
        { "Escape above a request", test => { test.Ask("A"); test.Ask("F", DialogType.Front); test.Settle(); using (LoadingManager.Instance.Cover()) test.Driver.Key("Escape"); }, "A" },
    };

    /// <summary>
    /// Each letter of the order is the title of one question, uppermost first. BA means that B is
    /// answered before A comes back. The layer outranks the time of asking: in EFA the error E
    /// stays above the front question F, and F above A, although E was asked first in one row and
    /// last in another.
    /// </summary>
    [Theory, MemberData(nameof(Crossings))]
    public void Only_the_uppermost_question_is_seen_and_the_one_below_comes_back(string crossing, Action<DialogTests> cross, string order)
    {
        var hidden = 0;
        using var listening = Dialogs.OnHideAllDialog.Subscribe(_ => hidden++);
        cross(this);
        // The crossing itself may close or answer a dialog, as in the row where A is closed by
        // Escape before B is asked. Counting begins only after it, so that just the questions
        // named in the order are expected.
        hidden = 0;
        answers.Clear();
        foreach (var title in order)
        {
            Settle();
            // The list must hold exactly one title: a covered question is not found at all, rather
            // than lying visible beneath.
            Assert.Equal([$"{title}"], Scenes.AllOf<CommonDialog>().Select(dialog => dialog.Find<DialogTitle>("dialogTitle")!.Find<Text>("titleText")!.Value));
            Assert.True(IsBlurred);
            Assert.False(IsGuarded, crossing);
            Driver.Tap("acceptButton");
            // One frame is enough for the answer to arrive; it does not wait for the dialog to
            // finish closing.
            Driver.Frames(1);
            Assert.Equal($"{title}", answers[^1]);
        }
        Settle();
        // No question was answered twice and none beside the expected ones.
        Assert.Equal(order.Length, answers.Count);
        Assert.False(Dialogs.IsOpen || IsBlurred || IsGuarded, crossing);
        // The event tells that the last dialog has gone. With two or three questions it must still
        // come once, not after each.
        Assert.Equal(1, hidden);
    }

    [Fact]
    public void Two_quick_taps_answer_one_question()
    {
        Ask("A");
        Ask("B");
        Settle();
        Driver.Tap("acceptButton");
        Driver.Frames(3);
        // Three frames after the first tap B is still closing and A is not ready yet. The driver
        // finds no button it can tap and throws, so the second tap can answer neither.
        Assert.Throws<InvalidOperationException>(() => Driver.Tap("acceptButton"));
        Settle();
        Assert.Equal(["B"], answers);
        Assert.True(Driver.Shows("A"));
    }

    /// <summary>Errors outlive the screen; what else was asked ends by cancellation and never comes back.</summary>
    [Fact]
    public void A_scene_change_takes_the_questions_of_its_screen_along()
    {
        var asked = Dialogs.ShowCommonDialog("A", "");
        Ask("E", DialogType.Error);
        Settle();
        SceneCustomBase.Go(SceneName.TITLE).Forget();
        Driver.Frames(1);
        // This question is asked when the scene change has already begun. It is cancelled at once,
        // without a further frame.
        var late = Dialogs.ShowCommonDialog("B", "");
        Assert.True(asked.IsCanceled && late.IsCanceled);

        Driver.Tap("acceptButton");
        // Goes frame by frame, because a question that flashed up for a single frame would escape
        // a check at the end.
        for (var frame = 0; frame < 40; frame++)
        {
            Driver.Frames(1);
            Assert.False(Driver.Shows("A") || Driver.Shows("B"));
        }
        Assert.Equal(["E"], answers);
    }

    [Fact]
    public void Questions_leave_nothing_behind()
    {
        // Plays the given number of rounds with two questions each, closed by Escape, and returns
        // what is alive afterwards. The bytes of the last frame are set to zero, since they tell
        // about that frame and not about leftovers.
        LifeCounts Round(int questions)
        {
            for (var i = 0; i < questions; i++)
            {
                Ask("A");
                Ask("B");
                Settle();
                Driver.Key("Escape");
                Settle();
                Driver.Key("Escape");
                Settle();
            }
            // What the games of other tests have left counts until then.
            GC.Collect();
            return Driver.Counts with { LastFrameBytes = 0 };
        }
        // The first round sets the measure. If a question left even one object behind, the 99
        // further rounds would raise the counts.
        Assert.Equal(Round(1), Round(99));
    }

    void Ask(string title, DialogType layer = DialogType.UiFront) => Answer(title, layer).Forget();

    /// <summary>
    /// When the dialog is cancelled the await throws, so the title is never added. That is how the
    /// tests tell an answered question from a dropped one.
    /// </summary>
    async Task Answer(string title, DialogType layer)
    {
        await Dialogs.ShowCommonDialog(title, "", layer: layer);
        answers.Add(title);
    }

    void Settle() => Driver.Run(seconds: 0.6f);
}
