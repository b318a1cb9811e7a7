using Studio.Build;

namespace Studio.Tables;

/// <summary>One line of a story and where it is written.</summary>
sealed record StoryLine(Origin Origin, CharacterTalk Talk)
{
    const string Thought = "think";

    /// <summary>Null for a line that cannot be read, which is reported.</summary>
    public static StoryLine? Read(string line, Origin origin, Dictionary<string, int> speakers, Problems problems)
    {
        var (head, text) = line.Split(": ", 2) is [var before, var after] ? (before, after) : (line, "");
        if (line.Contains('{')) return Refuse($"\"{line[line.IndexOf('{')..]}\" names nothing that belongs to this story");
        if (head.Split(' ') is not [var place, var name, var manner, .. var rest] || !Enum.TryParse(place, ignoreCase: true, out CharacterTalk.Position position)
            || !speakers.TryGetValue(name, out var speaker) || rest is not ([] or [Thought]))
            return Refuse($"\"{head}\" must name a place, a speaker of the cast and a movement or effect");

        var talk = new CharacterTalk { position = position, characterID = speaker, talkText = text };
        if (text != "" && Enum.TryParse(manner, ignoreCase: true, out CharaAnimation animation))
            (talk.animation, talk.balloonType) = (animation, rest is [Thought] ? CharacterTalk.BalloonType.Think : CharacterTalk.BalloonType.Say);
        else if (text == "" && Enum.TryParse(manner, ignoreCase: true, out CharacterTalk.OnomatopoeiaID effect))
            (talk.talkType, talk.onomatopoeiaID, talk.animation) = (CharacterTalk.TalkType.Onomatopoeia, effect, MovementOf(effect));
        else return Refuse($"\"{manner}\" is no {(text == "" ? "effect" : "movement")}");
        return new(origin, talk);

        StoryLine? Refuse(string reason)
        {
            problems.Add(origin, reason);
            return null;
        }
    }

    /// <summary>How somebody stands there while an effect says what he feels.</summary>
    static CharaAnimation MovementOf(CharacterTalk.OnomatopoeiaID effect) => effect switch
    {
        CharacterTalk.OnomatopoeiaID.Anger => CharaAnimation.Impatiently,
        CharacterTalk.OnomatopoeiaID.Heart or CharacterTalk.OnomatopoeiaID.CHOMP => CharaAnimation.Joy,
        CharacterTalk.OnomatopoeiaID.Note => CharaAnimation.Dance,
        CharacterTalk.OnomatopoeiaID.ExclamationMark => CharaAnimation.Surprise,
        CharacterTalk.OnomatopoeiaID.AAUGH => CharaAnimation.Surprise2,
        CharacterTalk.OnomatopoeiaID.HAHAHA => CharaAnimation.Fun,
        CharacterTalk.OnomatopoeiaID.HELP => CharaAnimation.Hurry,
        CharacterTalk.OnomatopoeiaID.Sweat or CharacterTalk.OnomatopoeiaID.WAAH => CharaAnimation.Sad,
        _ => CharaAnimation.Idle,
    };
}
