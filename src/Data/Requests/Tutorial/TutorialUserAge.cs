/*
 * Sends year and month as two separate numbers, with no day; an unset one goes out as 0, and the
 * reply adds no payload.
 */
using MessagePack;

namespace Data;

/// <summary>Stores the birth month in the tutorial.</summary>
[MessagePackObject]
public sealed record TutorialUserAgeRequest : RequestBase, IEndpoint<TutorialUserAgeResponse>
{
    public static string ApiPath => "tutorial/user/age";

    [Key("birth_year")] public int BirthYear { get; set; }
    [Key("birth_month")] public int BirthMonth { get; set; }
}

[MessagePackObject]
public sealed record TutorialUserAgeResponse : ResponseBase;
