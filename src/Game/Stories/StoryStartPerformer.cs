namespace Game;

/// <summary>The title card of a story: a book that opens.</summary>
public sealed class StoryStartPerformer : Component
{
    const float OpeningTime = 0.8f;
    const float FadeTime = 0.15f;

    /// <summary>So many letters of a title stand on one line.</summary>
    const int LongestLine = 6;

    [Wired] Text headerText = null!;
    [Wired] Text titleText = null!;
    [Wired] Animator bookAnimator = null!;
    [Wired] Node firstPage = null!;

    public void Initialize(string header, string title)
    {
        headerText.Value = header;
        titleText.Value = title.Length > LongestLine ? InTwo(title) : title;
    }

    /// <summary>Opens the book, and ends when the player has turned the page.</summary>
    public async Task Run()
    {
        bookAnimator.Trigger("Open");
        SoundManager.Instance.PlaySE(SeName.SE002A);
        await Wait.Seconds(OpeningTime);
        await Wait.Until(static () => Input.Released);
        await Wait.For(firstPage.FadeTo(0, FadeTime));
    }

    /// <summary>Breaks a title between the two words that leave its longer line shortest.</summary>
    static string InTwo(string title)
    {
        var spaces = Enumerable.Range(0, title.Length).Where(i => title[i] == ' ').ToArray();
        if (spaces.Length == 0) return title;
        var middle = spaces.MinBy(i => Math.Max(i, title.Length - i - 1));
        return $"{title[..middle]}\n{title[(middle + 1)..]}";
    }
}
