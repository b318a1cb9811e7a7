/*
 * Sends the chosen name, which is null until assigned, and gets a reply with only the inherited
 * members.
 */
using MessagePack;

namespace Data;

/// <summary>Names the player in the tutorial.</summary>
[MessagePackObject]
public sealed record TutorialUserNameRequest : RequestBase, IEndpoint<TutorialUserNameResponse>
{
    public static string ApiPath => "tutorial/user/name";

    [Key("name")] public string? Name { get; set; }
}

[MessagePackObject]
public sealed record TutorialUserNameResponse : ResponseBase;
