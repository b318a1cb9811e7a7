/*
 * Serves both the friend list and the friend search, so a change of a key here touches both
 * answers. Times stay text, and flags stay ints.
 */
using MessagePack;

namespace Data;

/// <summary>Another player as the player sees them.</summary>
[MessagePackObject]
public sealed record UserFriend
{
    [Key("display_user_id")] public string? DisplayUserId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("status")] public int Status { get; set; }
    [Key("is_new")] public int IsNew { get; set; }
    [Key("enable_stamina_send_at")] public string? EnableStaminaSendAt { get; set; }
    [Key("last_login_at")] public string? LastLoginAt { get; set; }
}
