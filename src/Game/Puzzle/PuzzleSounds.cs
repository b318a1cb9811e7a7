namespace Game;

/// <summary>Every effect of a play, to be loaded before it starts: the first note must not come late.</summary>
static class PuzzleSounds
{
    public static readonly string[] All =
    [
        .. Enumerable.Range(1, 15).Select(step => $"Se_puzzle_combo_{step}_wav"),
        .. SkillLook.Partners.Select(SkillLook.VoiceOf), SeName.SE_SKILL_END,
        SeName.SE_PUZZLE_ADD_TILE, SeName.SE_PUZZLE_ADD_TILE_COUNT_INCREASE, SeName.SE_PUZZLE_CHANGE, SeName.SE_PUZZLE_CONVEYOR_ON,
        SeName.SE_PUZZLE_CONVEYOR_TRANSPORT_02, SeName.SE_PUZZLE_ERASE_ALL, SeName.SE_PUZZLE_FAIL, SeName.SE_PUZZLE_FAIL_COUNT,
        SeName.SE_PUZZLE_FEVER, SeName.SE_PUZZLE_ITEMICON, SeName.SE_PUZZLE_LINEGIMMICK_ADD, SeName.SE_PUZZLE_LINEGIMMICK_ON,
        SeName.SE_PUZZLE_NOT_SELECT, SeName.SE_PUZZLE_RESULT, SeName.SE_PUZZLE_RESULT_FEVER, SeName.SE_PUZZLE_REWORD, SeName.SE_PUZZLE_SELECT,
        SeName.SE_PUZZLE_SHUFFLE, SeName.SE_PUZZLE_SHUFFLE_TUPO, SeName.SE_PUZZLE_SKILL, SeName.SE_PUZZLE_SKILL_MAX, SeName.SE_PUZZLE_STAR,
        SeName.SE_PUZZLE_START, SeName.SE_PUZZLE_TIPS, SeName.SE_PUZZLE_PELLOWIND, SeName.SE_PUZZLE_PELLOWIND_CHANGE
    ];
}
