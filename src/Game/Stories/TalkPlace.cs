using App;
using Database;
using Utility;

namespace Stories;

/// <summary>One of the places where somebody stands in a story, with all that is said and felt there.</summary>
public sealed class TalkPlace : Component
{
    /// <summary>Seconds for each letter of a line.</summary>
    const float TextFeedWaitTime = 0.0666f;

    [Wired] Node chara = null!;
    [Wired] Node onomatopoeia = null!;
    [Wired] Node balloon = null!;
    [Wired] Node sayBalloonFrame = null!;
    [Wired] Node thinkBalloonFrame = null!;
    [Wired] Image charaNameFrame = null!;
    [Wired] Text charaName = null!;
    [Wired] Text talk = null!;

    readonly Dictionary<int, LoadingCharacter> characters = [];
    readonly Dictionary<CharacterTalk.OnomatopoeiaID, Node> effects = [];

    /// <summary>Whoever stands here looks to the right.</summary>
    [Setting] public bool IsRight { get; set; }

    /// <summary>Makes all who speak here and all that they feel, so that no line waits for them. What is missing is left out.</summary>
    public Task Prepare(IReadOnlyCollection<CharacterTalk> lines) => Task.WhenAll(
    [
        .. lines.Select(line => line.characterID).Distinct().Select(AddCharacter),
        .. lines.Select(line => line.onomatopoeiaID).Distinct().Where(effect => effect != CharacterTalk.OnomatopoeiaID.None).Select(AddEffect),
    ]);

    /// <summary>Shows who speaks, before all others, and begins to feed the text.</summary>
    public Tween Show(CharacterTalk line)
    {
        Node.Visible = true;
        Node.ToFront();
        ShowCharacter(line);
        ShowName(line.characterID);
        var isTalk = line.talkType == CharacterTalk.TalkType.Talk;
        balloon.Visible = isTalk;
        sayBalloonFrame.Visible = line.balloonType == CharacterTalk.BalloonType.Say;
        thinkBalloonFrame.Visible = line.balloonType == CharacterTalk.BalloonType.Think;
        if (!isTalk) effects.GetValueOrDefault(line.onomatopoeiaID)?.Visible = true;
        return talk.Reveal(line.talkText, line.talkText.Length * TextFeedWaitTime);
    }

    /// <summary>Takes away what was said and felt. Whoever stands here stays.</summary>
    public void Clear()
    {
        balloon.Visible = false;
        foreach (var effect in effects.Values) effect.Visible = false;
    }

    async Task AddCharacter(int characterId)
    {
        var character = LoadingCharacter.Create(chara);
        character.SetActive(false);
        try
        {
            await character.Initialize(characterId);
            characters[characterId] = character;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Warning($"A story goes on without the figure of {characterId}: {failure.Message}");
        }
    }

    async Task AddEffect(CharacterTalk.OnomatopoeiaID id)
    {
        if (await Wait.For(AssetDataLoad.LoadOnomatopoeia<Node>((int)id).OrNothing()) is not { } template) return;
        var effect = effects[id] = template.Copy(onomatopoeia);
        effect.Visible = false;
    }

    void ShowCharacter(CharacterTalk line)
    {
        foreach (var (id, character) in characters) character.SetActive(id == line.characterID);
        characters.GetValueOrDefault(line.characterID)?.SetAnimation(line.animation.GetAnimationName(), IsRight, line.animation.IsLoopAnimation());
    }

    void ShowName(int characterId)
    {
        var masters = DatabaseManager.Instance;
        var isKnown = masters.CharacterMasterTable.TryFindByCharacterId(characterId, out var character);
        charaNameFrame.Node.Visible = isKnown;
        if (!isKnown) return;
        charaName.Value = character!.Name ?? "";
        if (masters.PersonMasterTable.TryFindByPersonId(character.PersonId, out var person)) charaNameFrame.Color = Util.GetColor(person.Story);
    }
}
