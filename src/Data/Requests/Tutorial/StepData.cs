using MessagePack;

namespace Data;

/// <summary>A step of the tutorial and the commands to play for it.</summary>
[MessagePackObject]
public sealed record StepData
{
    [Key("tutorial_step_id")] public int TutorialStepId { get; set; }
    [Key("tutorial_next_step_id")] public int TutorialNextStepId { get; set; }
    [Key("front_tutorial_action_id")] public int FrontTutorialActionId { get; set; }
}
