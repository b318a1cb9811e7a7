using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record CourseListRequest : RequestBase, IEndpoint<CourseListResponse>
{
    public static string ApiPath => "course/list";
}

[MessagePackObject]
public sealed record CourseListResponse : ResponseBase;
