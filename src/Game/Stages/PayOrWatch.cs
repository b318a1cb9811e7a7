namespace Game;

/// <summary>Two ways to the same help: crystals or a video. To those with too few crystals the video is offered first.</summary>
public sealed class PayOrWatch : Component
{
    [Wired] CustomButton payButton = null!;
    [Wired] CustomButton advertisingButton = null!;
    [Wired] Text priceText = null!;
    [Wired] Text payText = null!;
    [Wired] Text movieText = null!;
    [Wired] Text advertisingText = null!;

    /// <summary>The button for crystals as the way to take, raised and pressed.</summary>
    [Setting] public Sprite[] Main { get; set; } = [];

    /// <summary>The same while there are too few; it can still be pressed.</summary>
    [Setting] public Sprite[] Plain { get; set; } = [];

    public void Bind(Func<Task> pay, Func<Task> watch)
    {
        payButton.OnClick(pay);
        advertisingButton.OnClick(watch);
    }

    /// <summary>What a video gives stands below the words that it is free.</summary>
    public void SetTexts(string pay, string watch) => (payText.Value, movieText.Value) = (pay, watch.Replace("無料で", "無料で\n"));

    public void Show(int stones, int price, AdsCountType type)
    {
        var canPay = stones >= price;
        priceText.Value = $"{price}";
        ReadOnlySpan<Sprite> look = canPay ? Main : Plain;
        (payButton.Sprite, payButton.Pressed) = (look[0], look[1]);
        payText.Outline = null;
        payText.Style = canPay ? "onCoral" : "onWhite";
        // The column begins with what is offered first. How many videos are left stands below theirs.
        if (canPay) payButton.Node.ToBack();
        else payButton.Node.ToFront();

        var views = UserDataCache.Instance.UserData.GetAdsCount(type);
        advertisingText.Value = string.Format(StringDefine.Home.DIALOG_LIMIT_MESSAGE_ADVERTISING_DONE, views, CurrencyDefine.GetAdsCountMax());
        advertisingButton.Interactable = views > 0;
    }
}
