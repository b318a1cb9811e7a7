using Studio.Build;
using Studio.Tables;

namespace Studio.Checks;

/// <summary>Stories that fit their balloons and title cards, whose speakers stand in one place, and which do not repeat each other.</summary>
sealed class StoryCheck : ICheck
{
    /// <summary>So many letters fill a balloon and the title lines of a card, whatever the words.</summary>
    const int LongestText = 45, LongestTitle = 14;

    /// <summary>Shorter sentences may return: "どうしたの？" is said by many.</summary>
    const int LongestRepeat = 12;

    readonly HashSet<string> models = [.. AssetPlan.Addresses.Select(AssetTargetInfo.ToLoadPath)];
    readonly Dictionary<string, Story> said = [];

    public void Run(CheckContext context)
    {
        var names = context.All<CharacterMaster>().ToDictionary(character => character.CharacterId, character => character.Name);
        foreach (var story in Story.ReadAll(context.Workspace, context.Rows))
        {
            if (Math.Max(story.Heading.Length, story.Title.Length) > LongestTitle) Report(story.Origin, $"heading and title have at most {LongestTitle} letters");
            if (story.Order is { } order && names.TryGetValue(order.Guest, out var guest) && story.Lines.All(line => line.Talk.characterID != order.Guest))
                Report(story.Origin, $"{guest}, who orders, does not speak");
            foreach (var speaker in story.Lines.Select(line => line.Talk.characterID).Distinct())
                if (!models.Contains(string.Format(null, AssetAddress.MODEL_TYPE2_JSON_PATH, speaker))) Report(story.Origin, $"{names[speaker]} has no figure for stories");

            var places = new Dictionary<CharacterTalk.Position, int>();
            foreach (var (origin, talk) in story.Lines)
            {
                places[talk.position] = talk.characterID;
                if (places.Count(place => place.Value == talk.characterID) > 1) Report(origin, $"{names[talk.characterID]} stands in two places");
                if (talk.talkText.Length > LongestText) Report(origin, $"with {talk.talkText.Length} letters the text does not fit its balloon, which holds {LongestText}");
                foreach (var sentence in Sentences(talk.talkText))
                    if (!said.TryAdd(sentence, story) && said[sentence] != story) Report(origin, $"\"{sentence}\" stands in {said[sentence].Origin.File} too");
            }
        }

        void Report(Origin origin, string reason) => context.Workspace.Problems.Add(origin, reason);
    }

    static IEnumerable<string> Sentences(string text) => text.Replace(" ", "").Split(['。', '！', '？', '…']).Where(sentence => sentence.Length > LongestRepeat);
}
