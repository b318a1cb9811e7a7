namespace Game;

/// <summary>Somebody in what he wears. He puts on something else with a little hop.</summary>
public sealed class DressedPerson : Component
{
    [Wired] CostumeIcon costumeIcon = null!;

    readonly ImageLoader imageLoader = new();
    (int CharacterId, long CostumeId) shown;

    public void Show(CharacterMaster person, long costumeId)
    {
        if (shown == (person.CharacterId, costumeId)) return;
        var isChange = shown.CharacterId == person.CharacterId;
        shown = (person.CharacterId, costumeId);
        costumeIcon.SetIconData(person, costumeId, imageLoader);
        if (!isChange) return;
        costumeIcon.Node.Scale = new(0.8f);
        costumeIcon.Node.ScaleTo(1, 0.25f, Ease.OutBack);
    }
}
