namespace Gallery;

/// <summary>Widgets in every state, and lists.</summary>
public sealed class WidgetsPage : Component
{
    const int Count = 1000;
    static readonly string[] Icons =
        ["icon/pot", "icon/pan", "icon/cutlery", "icon/plate", "icon/gift", "icon/basket", "icon/clover", "icon/bird", "icon/crown", "icon/heart", "icon/star", "icon/coin"];

    [Wired] DisplayHeader header = null!;
    [Wired] Button noSlotButton = null!;
    [Wired] NoOpenSlotDialog noOpenSlot = null!;
    [Wired] Button[] switches = null!;
    [Wired] Button[] checks = null!;
    [Wired] Button[] radios = null!;
    [Wired] Slider slider = null!;
    [Wired] Text sliderText = null!;
    [Wired] ListView rowList = null!;
    [Wired] ListView gridList = null!;
    [Wired] ListView loopList = null!;
    [Wired] Template<NumberRow> numberRow = null!;
    [Wired] Template<TripleRow> tripleRow = null!;
    [Wired] Template<IconRow> iconRow = null!;

    protected override void OnCreate()
    {
        header.HeaderUpdate();
        noSlotButton.Clicked.Add(() => noOpenSlot.Node.Visible = true);
        foreach (var button in switches) button.Clicked.Add(() => Toggle(button, "ui/switch"));
        foreach (var button in checks) button.Clicked.Add(() => Toggle(button, "ui/check"));
        foreach (var button in radios) button.Clicked.Add(() => Choose(button));
        slider.Changed.Subscribe(_ => ShowSlider());
        ShowSlider();

        rowList.Source = new Rows<NumberRow>(numberRow, Count, 92, row => row.Show(row.Index, IconOf(row.Index)));
        gridList.Source = new Rows<TripleRow>(tripleRow, (Count + 2) / 3, 100, row => row.Show(Count, IconOf));
        loopList.Source = new Rows<IconRow>(iconRow, Icons.Length, 140, row => row.Show(IconOf(row.Index)));
    }

    void ShowSlider() => sliderText.Value = $"{slider.Value:0}";

    void Choose(Button chosen)
    {
        foreach (var button in radios) button.Sprite = Resources.Get<Sprite>(button == chosen ? "ui/radioOn" : "ui/radioOff");
    }

    static void Toggle(Button button, string picture) =>
        button.Sprite = Resources.Get<Sprite>(picture + (button.Sprite?.Name == $"{picture}On" ? "Off" : "On"));

    static Sprite? IconOf(int index) => Resources.Get<Sprite>(Icons[index % Icons.Length]);
}
