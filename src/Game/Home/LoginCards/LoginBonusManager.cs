namespace Game;

/// <summary>Shows a card for every gift that the day's first visit has brought.</summary>
public sealed class LoginBonusManager : Component
{
    [Wired] Template<LoginBonusView> loginBonusView = null!;
    [Wired] LoginBonusBackGroundPerformer backGroundPerformer = null!;

    readonly List<LoginBonusView> loginBonusObjectList = [];

    /// <summary>Builds the cards, which then wait unseen. One that cannot be built is left out.</summary>
    public async Task Initialize(LoginBonus[] bonusList)
    {
        foreach (var bonus in bonusList)
            if (DatabaseManager.Instance.LoginBonusMasterTable.TryFindByLoginBonusId(bonus.LoginBonusId, out var master))
                await Build(bonus, master);
    }

    /// <summary>The campaigns' priorities give the order.</summary>
    public async Task Play(Observable<Unit> moveOnEvent)
    {
        await backGroundPerformer.Loom();
        foreach (var view in loginBonusObjectList.OrderBy(view => view.Priority))
        {
            await Attempt(view, () => view.Run(moveOnEvent));
            view.Node.Destroy();
        }
        loginBonusObjectList.Clear();
        await backGroundPerformer.FadeOut();
    }

    /// <summary>The cards lie among the dialogs, which outlast the screen.</summary>
    protected override void OnDestroy()
    {
        foreach (var view in loginBonusObjectList) view.Node.Destroy();
    }

    async Task Build(LoginBonus bonus, LoginBonusMaster master)
    {
        var view = loginBonusView.Copy(GameManager.Instance.ParentLayer);
        loginBonusObjectList.Add(view);
        if (await Attempt(view, () => view.Initialize(bonus, master))) return;
        loginBonusObjectList.Remove(view);
        view.Node.Destroy();
    }

    /// <summary>What goes wrong with one card must keep neither the others nor the player.</summary>
    async Task<bool> Attempt(LoginBonusView view, Func<Task> step)
    {
        try
        {
            await Wait.For(step());
            return true;
        }
        catch (Exception e) when (!Gone.IsCancellationRequested)
        {
            Log.Error($"{view.Node.Path}: {e}");
            return false;
        }
    }
}
