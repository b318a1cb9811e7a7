namespace Game;

/// <summary>One of the places where somebody stands in a story, with all that is said and felt there.</summary>
public sealed class TalkPlace : Component
{
    /// <summary>Seconds for each letter of a line.</summary>
    const float TextFeedWaitTime = 0.0666f;

    const float ArrivalTime = 0.25f;

    /// <summary>How much larger a speaker is than those who listen.</summary>
    const float SpeakerScale = 1.1f;

    [Wired] Node stand = null!;
    [Wired] Node chara = null!;
    [Wired] Node onomatopoeia = null!;
    [Wired] Node balloon = null!;
    [Wired] Node sayBalloonFrame = null!;
    [Wired] Node thinkBalloonFrame = null!;
    [Wired] Image charaNameFrame = null!;
    [Wired] Text charaName = null!;
    [Wired] Text talk = null!;
    [Wired] Node nextMark = null!;

    readonly Dictionary<int, LoadingCharacter> characters = [];
    readonly Dictionary<CharacterTalk.OnomatopoeiaID, Node> effects = [];
    CharacterTalk? latest;
    Vector2 home;

    /// <summary>Whoever stands here looks to the right.</summary>
    [Setting] public bool IsRight { get; set; }

    /// <summary>Makes all who speak here and all that they feel, so that no line waits for them. What is missing is left out.</summary>
    public Task Prepare(IReadOnlyCollection<CharacterTalk> lines, StoryCover cover) => Task.WhenAll(
    [
        .. lines.Select(line => line.characterID).Distinct().Select(id => AddCharacter(id, cover)),
        .. lines.Select(line => line.onomatopoeiaID).Distinct().Where(effect => effect != CharacterTalk.OnomatopoeiaID.None).Select(AddEffect),
    ]);

    /// <summary>Shows who speaks, before all others, and begins to feed the text.</summary>
    public Tween Show(CharacterTalk line)
    {
        if (latest?.characterID != line.characterID) Arrive();
        latest = line;
        Node.ToFront();
        stand.ScaleTo(SpeakerScale, ArrivalTime, Ease.OutBack);
        foreach (var (id, character) in characters) character.SetActive(id == line.characterID);
        Animate(line.characterID, line.animation);
        ShowName(line.characterID);
        if (line.talkType == CharacterTalk.TalkType.Talk) ShowBalloon(line.balloonType);
        else effects.GetValueOrDefault(line.onomatopoeiaID)?.Visible = true;
        return talk.Reveal(line.talkText, line.talkText.Length * TextFeedWaitTime).Done(() => nextMark.Visible = true);
    }

    /// <summary>Takes away what was said and felt. Whoever stands here stays, and is surprised no longer than that.</summary>
    public void Clear()
    {
        if (latest is null) return;
        balloon.Visible = nextMark.Visible = false;
        foreach (var effect in effects.Values) effect.Visible = false;
        stand.ScaleTo(1, ArrivalTime);
        if (!latest.animation.IsLoopAnimation()) Animate(latest.characterID, CharaAnimation.Idle);
    }

    protected override void OnCreate() => home = stand.Position;

    /// <summary>From the near side of the screen.</summary>
    void Arrive()
    {
        Node.Visible = true;
        stand.Alpha = 0;
        stand.FadeTo(1, ArrivalTime);
        stand.Position = home with { X = home.X * 1.5f };
        stand.MoveTo(home, ArrivalTime, Ease.OutBack);
    }

    void ShowBalloon(CharacterTalk.BalloonType type)
    {
        balloon.Visible = true;
        sayBalloonFrame.Visible = type == CharacterTalk.BalloonType.Say;
        thinkBalloonFrame.Visible = type == CharacterTalk.BalloonType.Think;
        balloon.Scale = new(0.86f);
        balloon.ScaleTo(1, ArrivalTime, Ease.OutBack);
    }

    async Task AddCharacter(int characterId, StoryCover cover)
    {
        var character = LoadingCharacter.Create(chara);
        character.SetActive(false);
        try
        {
            await character.Initialize(characterId, cover.ClothesOf(DatabaseManager.Instance.CharacterMasterTable.FindByCharacterId(characterId)));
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

    void Animate(int characterId, CharaAnimation animation) =>
        characters.GetValueOrDefault(characterId)?.SetAnimation(animation.GetAnimationName(), IsRight, animation.IsLoopAnimation());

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
