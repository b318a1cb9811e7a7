/*
 * Asks for the current tutorial step without parameters of its own; the reply wraps a StepData,
 * which can be null and needs a check.
 */
using MessagePack;

namespace Data;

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
    [Key("step_data")] public StepData? StepData { get; set; }
}
