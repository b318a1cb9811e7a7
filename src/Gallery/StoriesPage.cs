namespace Gallery;

/// <summary>All that is felt in stories, and the title cards; a tap turns their page and lets them begin again.</summary>
public sealed class StoriesPage : Component
{
    static readonly string[] Cards = ["normal_story_01", "event_story_01"];

    [Wired] Node effects = null!;
    [Wired] Node[] cards = null!;
    [Wired] Template<Node> cell = null!;

    protected override void OnCreate()
    {
        foreach (var id in Enum.GetValues<CharacterTalk.OnomatopoeiaID>().Skip(1)) AddEffect(id).Forget();
        for (var i = 0; i < cards.Length; i++) ShowCard(Cards[i], cards[i]).Forget();
    }

    async Task AddEffect(CharacterTalk.OnomatopoeiaID id)
    {
        var holder = cell.Copy(effects);
        if (await Wait.For(AssetDataLoad.LoadOnomatopoeia<Node>((int)id).OrNothing()) is { } effect) effect.Copy(holder.Children[0]);
    }

    async Task ShowCard(string file, Node holder)
    {
        if (await Wait.For(AssetDataLoad.LoadStoryStartPerformer<StoryStartPerformer>(file).OrNothing()) is not { } template) return;
        while (true)
        {
            var card = template.Copy(holder);
            card.Initialize("日本 第3話", "てんぷらと\nしょうぶ");
            await Wait.For(card.Run());
            card.Node.Destroy();
        }
    }
}
