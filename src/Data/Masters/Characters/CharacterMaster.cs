using MessagePack;

namespace Data;

/// <summary>A character: cook, waiter, guest or partner in the puzzle.</summary>
[MessagePackObject]
public sealed record CharacterMaster
{
    [Key("character_id"), MasterKey] public int CharacterId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("how_to_get")] public string? HowToGet { get; init; }
    [Key("person_id")] public int PersonId { get; init; }

    /// <summary>1 main, 2 special, 3 sub, 4 mob.</summary>
    [Key("type")] public int Type { get; init; }

    /// <summary>Whether the character can be drawn as an extra cook (1) or waiter (2).</summary>
    [Key("restaurant_lot_type")] public int RestaurantLotType { get; init; }
    [Key("is_customizable")] public int IsCustomizable { get; init; }
    [Key("skill_id")] public int SkillId { get; init; }

    /// <summary>What the character wears unless dressed otherwise.</summary>
    [Key("costume_id")] public long CostumeId { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    public bool IsCharacterTypeMob() => Type == 4;
}
