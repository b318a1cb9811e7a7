/*
 * Plans notices of the desktop through LocalNotification and tells in a text what was planned.
 * Both planning buttons lead to Plan with their own number and repetition, and the third clears
 * the notices.
 */
namespace Gallery;

/// <summary>Notices of the desktop: soon, every day, or none after all.</summary>
public sealed class NoticePanel : Component
{
    const int Soon = 1, Daily = 2;
    const float Delay = 10;

    [Wired] Button soonButton = null!;
    [Wired] Button dailyButton = null!;
    [Wired] Button clearButton = null!;
    [Wired] Text noticeText = null!;

    protected override void OnCreate()
    {
        soonButton.Clicked.Add(() => Plan(Soon, isRepeat: false));
        dailyButton.Clicked.Add(() => Plan(Daily, isRepeat: true));
        clearButton.Clicked.Add(Clear);
    }

    void Plan(int notice, bool isRepeat)
    {
        // The same moment goes to the notice and to the text: planned at 12:00:55, both say
        // 12:01:05.
        var date = Time.Device.GetLocalNow().DateTime.AddSeconds(Delay);
        LocalNotification.Set(notice, date, "トヴリク", "おりょうりが できました。", "gallery", isRepeat);
        noticeText.Value = $"{(isRepeat ? "まいにち " : "")}{date:HH:mm:ss}に おしらせします。";
    }

    void Clear()
    {
        LocalNotification.Clear();
        noticeText.Value = "おしらせは ありません。";
    }
}
