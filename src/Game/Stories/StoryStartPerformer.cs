namespace Performances;

/// <summary>The title card of a story: a book that opens.</summary>
public sealed class StoryStartPerformer : Component
{
    const float OpeningTime = 0.8f;
    const float FadeTime = 0.15f;

    [Wired] Text headerText = null!;
    [Wired] Text titleText = null!;
    [Wired] Animator bookAnimator = null!;
    [Wired] Node firstPage = null!;

    public void Initialize(string header, string title)
    {
        headerText.Value = header;
        titleText.Value = title;
    }

    /// <summary>Opens the book, and ends when the player has turned the page.</summary>
    public async Task Run()
    {
        bookAnimator.Trigger("Open");
        await Wait.Seconds(OpeningTime);
        await Wait.Until(static () => Input.Released);
        await Wait.For(firstPage.FadeTo(0, FadeTime));
    }
}
