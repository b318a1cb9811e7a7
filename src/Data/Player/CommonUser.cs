/*
 * Holds account data that is updated in place: OverwriteFrom copies each field, nulls included, so
 * a field added to the record must be added there as well.
 */
using MessagePack;

namespace Data;

/// <summary>The player's account.</summary>
[MessagePackObject]
public sealed record CommonUser
{
    [Key("name")] public string? Name { get; set; }
    [Key("is_fan_club")] public int IsFanClub { get; set; }
    [Key("friend_num_max")] public int FriendNumMax { get; set; }
    [Key("last_login_at")] public string? LastLoginAt { get; set; }

    public void OverwriteFrom(CommonUser source)
    {
        Name = source.Name;
        IsFanClub = source.IsFanClub;
        FriendNumMax = source.FriendNumMax;
        LastLoginAt = source.LastLoginAt;
    }
}
