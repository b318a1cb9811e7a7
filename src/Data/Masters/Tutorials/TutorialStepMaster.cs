using MessagePack;

namespace Data;

/// <summary>A step of the tutorial and the commands that open it.</summary>
[MessagePackObject]
public sealed record TutorialStepMaster
{
    [Key("tutorial_step_id"), MasterKey] public int TutorialStepId { get; init; }
    [Key("tutorial_next_step_id")] public int TutorialNextStepId { get; init; }
    [Key("front_tutorial_action_id")] public int FrontTutorialActionId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
