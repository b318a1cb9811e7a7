namespace Gallery;

/// <summary>What the machine offers: pages, sounds, store, video, notices, a turned window.</summary>
public sealed class ServicesPage : Component
{
    const string Product = "gallery_product";
    const string Page = """
        <h1>きょうの おすすめ</h1>
        <p>とれたての <b>いちご</b>を のせた パンケーキ。あさの ひかりの なかで、ゆっくり めしあがれ。</p>
        <h2>つくりかた</h2>
        <ul><li>こむぎこと たまごを まぜる</li><li>ちいさな ひで こんがり やく</li><li>いちごを のせて できあがり</li></ul>
        <p>くわしくは <a href="https://example.com/">この ページ</a>へ。リンクは ブラウザで ひらきます。</p>
        <h2>おねがい</h2>
        <ol><li>てを あらいましょう</li><li>よく かんで たべましょう</li></ol>
        <p>ページは ゆびで うごかせます。したまで よめたら、とじるまえに もういちど うえへ もどってみてください。</p>
        """;

    static readonly float[] Pitches = [1, 1.5f, 2];

    [Wired] PageView page = null!;
    [Wired] Button[] soundButtons = null!;
    [Wired] Button storeButton = null!;
    [Wired] Button oldStoreButton = null!;
    [Wired] Button videoButton = null!;
    [Wired] Button noticeButton = null!;
    [Wired] Button turnButton = null!;
    [Wired] Button copyButton = null!;
    [Wired] Button webButton = null!;
    [Wired] Text resultText = null!;

    AudioSource speaker = null!;

    protected override void OnCreate()
    {
        page.LinkOpened.Subscribe(Tell).AddTo(this);
        speaker = Node.Add<AudioSource>();
        speaker.Clip = Resources.Get<AudioClip>("Sound/SE/Se_button_positive02");
        for (var i = 0; i < soundButtons.Length; i++)
        {
            var pitch = Pitches[i];
            soundButtons[i].Clicked.Add(() => Sound(pitch));
        }
        storeButton.Clicked.Add(() => Buy().Forget());
        oldStoreButton.Clicked.Add(BuyAsBefore);
        videoButton.Clicked.Add(Platform.RewardedVideo.Show);
        noticeButton.Clicked.Add(Notify);
        turnButton.Clicked.Add(() => Screen.Turn(!Screen.Lying));
        copyButton.Clicked.Add(Copy);
        webButton.Clicked.Add(() => Tell(Platform.Browser.Open("file:///etc/hosts") ? "?" : "http と https だけを ひらきます。"));
        Platform.RewardedVideo.Reported += TellReport;
    }

    protected override void OnStart() => page.Show(Page);

    protected override void OnDestroy()
    {
        Platform.RewardedVideo.Reported -= TellReport;
        if (Screen.Lying) Screen.Turn(false);
    }

    void Sound(float pitch)
    {
        speaker.Pitch = pitch;
        speaker.Play();
    }

    async Task Buy()
    {
        await Wait.For(Platform.Store.SetUp([Product]));
        var result = await Wait.For(Platform.Store.Buy(Product, "いちごの かんむり"));
        if (result.Purchase is { } purchase) Platform.Store.Confirm(purchase.ProductId);
        Tell($"ストア: {result.Failure}");
    }

    void BuyAsBefore()
    {
        var store = Get<PurchaseManager>()!;
        store.Initialize(model: null);
        store.Purchase(Product);
        Tell("うりものは ありません。ログを みてください。");
    }

    void Notify()
    {
        Platform.Notifier.Schedule("gallery", "gallery", "Tovrik", "おりょうりが できました。", TimeSpan.FromSeconds(3));
        Tell("3びょうごに おしらせします。");
    }

    void Copy()
    {
        Platform.Clipboard.Text = "トヴリク";
        Tell($"コピーしました: {Platform.Clipboard.Text}");
    }

    void TellReport(VideoReport report, bool skipped) => Tell($"ビデオ: {report}{(skipped ? " (スキップ)" : "")}");

    void Tell(string text) => resultText.Value = text;
}
