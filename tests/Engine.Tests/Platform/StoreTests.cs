namespace Engine.Tests;

public sealed class StoreTests
{
    readonly TestMachine machine = new();

    [Fact]
    public void What_is_not_confirmed_stays_pending_over_a_restart()
    {
        using (var loop = new Loop(machine, typeof(StoreTests).Assembly))
        {
            Finish(loop, machine.Store.SetUp(["stone"]));
            Assert.Equal(StoreFailure.None, Finish(loop, machine.Store.Buy("stone")).Failure);
            Assert.Equal(StoreFailure.ExistingPurchasePending, Finish(loop, machine.Store.Buy("stone")).Failure);
            Assert.Equal(StoreFailure.ProductUnavailable, Finish(loop, machine.Store.Buy("unknown")).Failure);
        }
        var store = new LocalStore(machine.Disk, (_, _) => throw new InvalidOperationException());
        Assert.Contains(store.Pending.Single().TransactionId, store.Pending.Single().Receipt);
        store.Confirm("stone");
        Assert.Empty(new LocalStore(machine.Disk, (_, _) => throw new InvalidOperationException()).Pending);
    }

    [Fact]
    public void One_purchase_is_asked_at_a_time_and_a_no_buys_nothing()
    {
        using var loop = new Loop(machine, typeof(StoreTests).Assembly);
        Finish(loop, machine.Store.SetUp(["a", "b"]));
        var answer = new TaskCompletionSource<StoreFailure>();
        machine.AskBuyer = () => answer.Task;
        var first = machine.Store.Buy("a");
        Assert.Equal(StoreFailure.ExistingPurchasePending, Finish(loop, machine.Store.Buy("b")).Failure);
        answer.SetResult(StoreFailure.UserCancelled);
        Assert.Equal(new StoreResult(StoreFailure.UserCancelled), Finish(loop, first));
        Assert.Empty(machine.Store.Pending);
    }

    static T Finish<T>(Loop loop, Task<T> task)
    {
        for (var i = 0; i < 10 && !task.IsCompleted; i++) loop.Frame(0.1f);
        Assert.True(task.IsCompleted);
        return task.Result;
    }
}
