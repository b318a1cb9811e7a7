/*
 * Ties tutorial/first to its request and to a response whose payload is a TutorialFirstData.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Tutorial;

/// <summary>Tells where the tutorial stands.</summary>
[MessagePackObject]
public sealed record TutorialFirstRequest : RequestBase, IEndpoint<TutorialFirstResponse>
{
    public static string ApiPath => "tutorial/first";
}

[MessagePackObject]
public sealed record TutorialFirstResponse : ResponseBase<TutorialFirstData>;

[MessagePackObject]
public sealed record TutorialFirstData
{
    /// <summary>
    /// Stays null when the answer has no "step_data" entry.
    /// </summary>
    [Key("step_data")] public StepData? StepData { get; set; }
}
