using MessagePack;

namespace Data;

/// <summary>The server's time and the error of a reply; code 0 is success.</summary>
[MessagePackObject]
public sealed record CommonInfo
{
    [Key("date_time")] public string? DateTime { get; set; }
    [Key("error_code")] public int ErrorCode { get; set; }
    [Key("error_title")] public string? ErrorTitle { get; set; }
    [Key("error_msg")] public string? ErrorMsg { get; set; }
    [Key("error_transition_id")] public int ErrorTransitionId { get; set; }
}
