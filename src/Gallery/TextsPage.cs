namespace Gallery;

/// <summary>Texts in all their forms, and a field to type in.</summary>
public sealed class TextsPage : Component
{
    const string Story = "トヴリクは、まちで<color=#F2684A>いちばん小さな</color>レストランをひらきました。きょうも、いいにおいがします。";

    [Wired] Text storyText = null!;
    [Wired] Button revealButton = null!;

    protected override void OnCreate()
    {
        revealButton.Clicked.Add(Tell);
        Tell();
    }

    void Tell() => storyText.Reveal(Story, 2.5f);
}
