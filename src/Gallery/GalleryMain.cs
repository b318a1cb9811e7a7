namespace Gallery;

/// <summary>Shows what the engine can do, page by page.</summary>
public sealed class GalleryMain : Component
{
    static readonly Page[] Pages =
    [
        new("ぶひん", "Gallery/Widgets"),
        new("もじ", "Gallery/Texts"),
        new("うごき", "Gallery/Easings"),
        new("こうか", "Gallery/Effects"),
        new("どうぶつ", "Gallery/Figures"),
        new("きのう", "Gallery/Services"),
        new("おと", "Gallery/Sound"),
        new("つうしん", "Gallery/Connection"),
        new("しくみ", "Gallery/Inside"),
        new("アイコン", "Gallery/Icons", IsDownloaded: true),
        new("なかま", "Gallery/Characters", IsDownloaded: true),
        new("ログインボーナス", "Gallery/LoginCards", IsDownloaded: true),
        new("ストーリー", "Gallery/Stories", IsDownloaded: true),
        new("スタンプ", "Gallery/Stamps", IsDownloaded: true),
        new("アルバム", "Gallery/Album", IsDownloaded: true),
        new("オーダー", "Gallery/Orders", IsDownloaded: true, IsWorld: true),
        new("パズル", "Gallery/Puzzle", IsDownloaded: true, IsWorld: true),
        new("おみせ", "Gallery/Restaurants", IsDownloaded: true, IsWorld: true),
    ];

    readonly TouchUtility touch = new();

    [Wired] Node paper = null!;
    [Wired] Node awning = null!;
    [Wired] Node pageHolder = null!;
    [Wired] Text pageTitle = null!;
    [Wired] Button previousButton = null!;
    [Wired] Button nextButton = null!;

    Page[] pages = [];
    int page;

    protected override void OnCreate()
    {
        Initializer.Run();
        pages = [.. Pages.Where(page => !page.IsDownloaded || DatabaseManager.Instance.IsLoaded)];
        previousButton.Clicked.Add(() => Show(page - 1));
        nextButton.Clicked.Add(() => Show(page + 1));
        Show(0);
    }

    /// <summary>A flick along the awning turns the page as one of a book.</summary>
    protected override void OnUpdate(float dt)
    {
        if (touch.GetPhase().State != TouchUtility.TouchState.Ended || !awning.ScreenRect.Contains(touch.StartPosition)) return;
        if (touch.Flick == TouchUtility.FlickDirection.Left) Show(page + 1);
        if (touch.Flick == TouchUtility.FlickDirection.Right) Show(page - 1);
    }

    void Show(int index)
    {
        page = (index + pages.Length) % pages.Length;
        pageTitle.Value = pages[page].Title;
        paper.Visible = !pages[page].IsWorld;
        pageHolder.DestroyChildren();
        Resources.Template<Node>(pages[page].Template)?.Copy(pageHolder);
    }

    /// <summary>A page that shows downloaded things needs a player who has logged in.</summary>
    sealed record Page(string Title, string Template, bool IsDownloaded = false, bool IsWorld = false);
}
