using App;
using System.Text.Json;
using Database.Characters;
using Database.Storys;
using Stories;
using Studio.Build;

namespace Studio.Tables;

/// <summary>
/// A story as it is written: heading, title, an empty line, then one line for each speech, "left NAME joy: text", or for an
/// effect, "right NAME note".
/// </summary>
sealed record Story(Origin Origin, int Id, string Heading, string Title, TalkData Talks)
{
    const int EventStories = 1_000_000, TutorialStories = 101;

    bool IsEvent => Id > EventStories;

    public static IEnumerable<Story> ReadAll(Workspace workspace, MasterRows rows)
    {
        var speakers = rows.Get<CharacterMaster>().Where(character => character.PersonId > 0).ToDictionary(character => character.Name!, character => character.CharacterId);
        foreach (string file in workspace.Files("stories", "*.txt"))
        {
            string[] lines = File.ReadAllLines(workspace.PathOf(file));
            var origin = new Origin(file);
            if (!int.TryParse(Path.GetFileNameWithoutExtension(file), out int id) || lines is not [var heading, var title, "", .. var speeches])
            {
                workspace.Problems.Add(origin, "a story is named by its id and begins with heading, title and an empty line");
                continue;
            }
            var talks = speeches.Select((line, i) => Read(line, origin with { Line = i + 4 }, speakers, workspace)).OfType<CharacterTalk>();
            yield return new(origin, id, heading, title, new() { talks = [.. talks] });
        }
    }

    public Asset ToAsset() => Asset.FromText($"Stories/Scenario/scenario_{Id}.asset", JsonSerializer.Serialize(Talks, AssetJson.Options));

    public void AddTo(MasterRows rows)
    {
        int speaker = Talks.talks.Select(talk => talk.characterID).FirstOrDefault();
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
                CountryId = Id / 1000 == TutorialStories ? App.Common.TUTORIAL_COUNTRY : Id / 1000 - 100,
                HeaderText = Heading,
                Title = Title,
                CharacterId = speaker,
                PerformerFile = "normal_story_01",
            });
    }

    static CharacterTalk? Read(string line, Origin origin, Dictionary<string, int> speakers, Workspace workspace)
    {
        var (head, text) = line.Split(": ", 2) is [var before, var after] ? (before, after) : (line, "");
        if (head.Split(' ') is not [var place, var name, var manner]
            || !Enum.TryParse(place, ignoreCase: true, out CharacterTalk.Position position) || !speakers.TryGetValue(name, out int speaker))
        {
            workspace.Problems.Add(origin, $"\"{head}\" must name a place, a speaker of the cast and a movement or effect");
            return null;
        }
        if (text != "" && Enum.TryParse(manner, ignoreCase: true, out CharaAnimation animation))
            return new() { position = position, characterID = speaker, animation = animation, talkText = text };
        if (text == "" && Enum.TryParse(manner, ignoreCase: true, out CharacterTalk.OnomatopoeiaID effect))
            return new() { position = position, characterID = speaker, talkType = CharacterTalk.TalkType.Onomatopoeia, onomatopoeiaID = effect };
        workspace.Problems.Add(origin, $"\"{manner}\" is no {(text == "" ? "effect" : "movement")}");
        return null;
    }
}
