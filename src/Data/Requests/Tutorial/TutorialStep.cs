/*
 * Sends a step number and receives a StepData, the same type TutorialFirstData holds, so one
 * handler can serve both replies.
 */
using MessagePack;

namespace Data;

/// <summary>Moves the tutorial on.</summary>
[MessagePackObject]
public sealed record TutorialStepRequest : RequestBase, IEndpoint<TutorialStepResponse>
{
    public static string ApiPath => "tutorial/step";

    [Key("step")] public int Step { get; set; }
}

[MessagePackObject]
public sealed record TutorialStepResponse : ResponseBase<TutorialStepData>;

[MessagePackObject]
public sealed record TutorialStepData
{
    /// <summary>
    /// Null when absent from the reply.
    /// </summary>
    [Key("step_data")] public StepData? StepData { get; set; }
}
