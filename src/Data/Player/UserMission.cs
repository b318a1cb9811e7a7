using MessagePack;

namespace Data;

/// <summary>An order of up to three dishes.</summary>
[MessagePackObject]
public sealed record UserMission
{
    [Key("mission_id")] public int MissionId { get; set; }
    [Key("country_id")] public int CountryId { get; set; }
    [Key("status1")] public int Status1 { get; set; }
    [Key("status2")] public int Status2 { get; set; }
    [Key("status3")] public int Status3 { get; set; }
    [Key("deleted_at")] public string? DeletedAt { get; set; }
    [Key("created_at")] public string? CreatedAt { get; set; }

    [IgnoreMember] public bool IsOpen => string.IsNullOrEmpty(DeletedAt);

    /// <summary>The status of dish 1 to 3; 0 for any other number.</summary>
    public int GetStatus(int cookingNumber) => cookingNumber switch
    {
        1 => Status1,
        2 => Status2,
        3 => Status3,
        _ => 0,
    };

    /// <summary>The same order with another status of dish 1 to 3.</summary>
    public UserMission WithStatus(int cookingNumber, int status) => cookingNumber switch
    {
        1 => this with { Status1 = status },
        2 => this with { Status2 = status },
        3 => this with { Status3 = status },
        _ => this,
    };
}
