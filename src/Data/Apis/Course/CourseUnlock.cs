/*
 * Ties course/unlock to its request and response types, neither of which adds a serialized field
 * to its base.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Course;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record CourseUnlockRequest : RequestBase, IEndpoint<CourseUnlockResponse>
{
    public static string ApiPath => "course/unlock";
}

[MessagePackObject]
public sealed record CourseUnlockResponse : ResponseBase;
