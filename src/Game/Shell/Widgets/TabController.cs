namespace Game;

/// <summary>A bar of tabs, one of them chosen.</summary>
public sealed class TabController : Component
{
    [Wired] TabButtonController[] tabButtons = null!;

    readonly Subject<int> selected = new();

    public IReadOnlyList<TabButtonController> TabButtons => tabButtons;

    /// <summary>-1 without tabs.</summary>
    public int SelectedTabIndex { get; private set; }

    /// <summary>Each choice, also of the tab that was chosen already.</summary>
    public Observable<int> OnSelectedTabAsObservable => selected;

    /// <summary>Chooses a tab, or the nearest one there is.</summary>
    public void SelectTab(int tabIndex)
    {
        SelectedTabIndex = Math.Min(Math.Max(tabIndex, 0), tabButtons.Length - 1);
        for (var i = 0; i < tabButtons.Length; i++) tabButtons[i].SetActive(i == SelectedTabIndex);
        selected.OnNext(SelectedTabIndex);
    }

    public void SetBadge(int tabIndex, bool isEnable) => tabButtons[tabIndex].SetBadge(isEnable);

    protected override void OnCreate()
    {
        for (var i = 0; i < tabButtons.Length; i++)
        {
            var index = i;
            tabButtons[i].BindOnClick(() => SelectTab(index));
        }
    }
}
