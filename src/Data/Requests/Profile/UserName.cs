/*
 * Sends the new name as given, with no check here for null or length.
 */
using MessagePack;

namespace Data;

/// <summary>Renames the player.</summary>
[MessagePackObject]
public sealed record UserNameRequest : RequestBase, IEndpoint<UserNameResponse>
{
    public static string ApiPath => "user/name";

    [Key("name")] public string? Name { get; set; }
}

[MessagePackObject]
public sealed record UserNameResponse : ResponseBase;
