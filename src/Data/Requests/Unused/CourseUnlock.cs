using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record CourseUnlockRequest : RequestBase, IEndpoint<CourseUnlockResponse>
{
    public static string ApiPath => "course/unlock";
}

[MessagePackObject]
public sealed record CourseUnlockResponse : ResponseBase;
