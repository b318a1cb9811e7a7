using System.Text.Json;
using Studio.Build;

namespace Studio.Tables;

/// <summary>
/// A story as it is written: heading, title, an empty line, then one line for each speech, "left NAME joy: text", for each
/// thought, "left NAME joy think: text", or for an effect, "right NAME note". In the stories of a special order "{guest}" and
/// "{dish1}" stand for what it says.
/// </summary>
sealed record Story(Origin Origin, int Id, string Heading, string Title, StoryOrder? Order, IReadOnlyList<StoryLine> Lines)
{
    const int EventStories = 1_000_000, TutorialStories = 101, LinesBeforeTheFirst = 4;

    bool IsEvent => Id > EventStories;

    public static IEnumerable<Story> ReadAll(Workspace workspace, MasterRows rows)
    {
        var speakers = rows.Get<CharacterMaster>().Where(character => character.PersonId > 0).ToDictionary(character => character.Name!, character => character.CharacterId);
        var orders = StoryOrder.All(rows);
        foreach (var file in workspace.Files("stories", "*.txt"))
        {
            var lines = File.ReadAllLines(workspace.PathOf(file));
            var origin = new Origin(file);
            if (!int.TryParse(Path.GetFileNameWithoutExtension(file), out var id) || lines is not [var heading, var title, "", .. var speeches])
            {
                workspace.Problems.Add(origin, "a story is named by its id and begins with heading, title and an empty line");
                continue;
            }
            var order = orders.GetValueOrDefault(id);
            var read = speeches.Select((line, i) => StoryLine.Read(order?.Fill(line) ?? line, origin with { Line = i + LinesBeforeTheFirst }, speakers, workspace.Problems));
            yield return new(origin, id, heading, title, order, [.. read.OfType<StoryLine>()]);
        }
    }

    public Asset ToAsset() =>
        Asset.FromText($"Stories/Scenario/scenario_{Id}.asset", JsonSerializer.Serialize(new TalkData { talks = [.. Lines.Select(line => line.Talk)] }, AssetJson.Options));

    public void AddTo(MasterRows rows)
    {
        // Whoever stands on the right has come with the story.
        var speaker = Lines.Select(line => line.Talk).OrderByDescending(talk => talk.position == CharacterTalk.Position.Right).FirstOrDefault()?.characterID ?? 0;
        if (IsEvent)
            rows.Add(Origin, new EventStoryMaster
            {
                Id = Id,
                EventId = Id / 100,
                StoryId = Id,
                HeaderText = Heading,
                Title = Title,
                CharacterId = speaker,
                PerformerFile = "event_story_01",
            });
        else
            rows.Add(Origin, new StoryMaster
            {
                StoryId = Id,
                CountryId = Id / 1000 == TutorialStories ? RulesDefine.TutorialCountry : Id / 1000 - 100,
                HeaderText = Heading,
                Title = Title,
                CharacterId = speaker,
                PerformerFile = "normal_story_01",
            });
    }
}
