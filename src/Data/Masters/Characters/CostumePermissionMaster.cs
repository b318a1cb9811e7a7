using MessagePack;

namespace Data;

/// <summary>In which country and roles a costume may be worn.</summary>
[MessagePackObject]
public sealed record CostumePermissionMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("costume_id")] public long CostumeId { get; init; }

    /// <summary>1 means every country.</summary>
    [Key("country_id")] public int CountryId { get; init; }
    [Key("can_equip_cook")] public int CanEquipCook { get; init; }
    [Key("can_equip_staff")] public int CanEquipStaff { get; init; }
    [Key("can_equip_customer")] public int CanEquipCustomer { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
