namespace Engine.Tests;

public sealed class Busy : Component
{
    protected internal override void OnCreate()
    {
        Wait.Seconds(1000).Forget();
        Node.MoveTo(new Vector2(10, 10), 1000).LoopBack();
        Observable.EveryUpdate().Subscribe(_ => { }).AddTo(this);
        Screen.Turned.Subscribe(_ => { }).AddTo(this);
    }
}

public sealed class LeakTests
{
    [Fact]
    public void A_thousand_scenes_and_dialogs_leave_as_much_as_ten()
    {
        using var game = new TestGame().With("Dialog", """
            <Panel component="Busy"><Text text="はい" /><Button name="ok"><Text name="label" text="OK" /></Button></Panel>
            """);
        game.With("Scenes/Other", """<Scene component="Busy"><Canvas name="canvas"><Use template="Dialog" /></Canvas></Scene>""");
        game.Start("""<Scene component="Busy"><Canvas name="canvas"><Use template="Dialog" /></Canvas></Scene>""");

        Change(10);
        var (few, bytes) = (Alive(), GC.GetTotalMemory(forceFullCollection: true));
        Change(1000);

        Assert.Equal(few, Alive());
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true), 0, bytes + 1_000_000);

        void Change(int times)
        {
            for (var i = 0; i < times; i++)
            {
                game.Driver.Finish(Scenes.Load(i % 2 == 0 ? "Other" : "Test", single: true));
                var dialog = game.Copy("Dialog", Scenes.Active.Node.Find("canvas"));
                game.Driver.Frames(2);
                dialog.Destroy();
                game.Driver.Frames(1);
            }
        }

        (LifeCounts, int) Alive()
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            var counts = game.Driver.Counts with { PicturesDecoded = 0, LastFrameBytes = 0 };
            return (counts, Loop.Current.Waiting.Count);
        }
    }
}
