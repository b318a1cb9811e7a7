namespace Game;

/// <summary>A character of the cast as the slideshow presents it.</summary>
public sealed record CharaIntroduction(string Name, string Sentence, string Color, string RibbonColor, Sprite Figure)
{
    /// <summary>Everybody but the extras, in the order of the master.</summary>
    public static IReadOnlyList<CharaIntroduction> ReadAll()
    {
        var masters = DatabaseManager.Instance;
        var sentences = Resources.Get<Sentences>("settings/introductions")?.ByPerson ?? [];
        var cast = new List<CharaIntroduction>();
        foreach (var character in masters.CharacterMasterTable.All)
        {
            if (character.IsCharacterTypeMob()) continue;
            if (!masters.PersonMasterTable.TryFindByPersonId(character.PersonId, out var person)) continue;
            if (Resources.Get<Sprite>($"start/intro_{character.CharacterId}") is not { } figure) continue;
            cast.Add(new(person.Name ?? "", sentences.GetValueOrDefault(person.PersonId, ""), person.Download ?? "", person.Story ?? "", figure));
        }
        return cast;
    }

    /// <summary>What each person is introduced with.</summary>
    sealed record Sentences(Dictionary<int, string> ByPerson);
}
