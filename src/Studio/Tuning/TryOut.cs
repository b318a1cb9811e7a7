/*
 * Builds the database, layouts and first partner once, and Open then makes a new play from them
 * for each call, with its own random source.
 */
using Studio.Boards;
using Studio.Build;

namespace Studio.Tuning;

/// <summary>Deals stages to players without a window.</summary>
sealed class TryOut
{
    readonly IReadOnlyDictionary<int, FieldInfo> layouts;
    readonly FieldInfo addBase = LayoutBook.AddBase();

    public TryOut(Workspace workspace)
    {
        layouts = workspace.Layouts.Numbers.ToDictionary(number => number, workspace.Layouts.Get);
        Master = workspace.Master.Build();
        Partner = FirstPartner(Master);
    }

    public MemoryDatabase Master { get; }

    /// <summary>The skill with which everybody begins.</summary>
    public SkillData Partner { get; }

    /// <summary>
    /// The seed alone feeds the random source, so callers vary it to get different plays of one
    /// stage.
    /// </summary>
    public PuzzlePlay Open(PuzzleStage stage, int seed) => new(Master, stage, layouts, addBase, new RandomUtil((uint)seed), Partner.SkillMaster);

    static SkillData FirstPartner(MemoryDatabase master)
    {
        // The new player's data is made only to read which character he starts with, so the date
        // does not matter here.
        var character = master.CharacterMasterTable.FindByCharacterId(UserData.OfNewPlayer(default).SuUserParam!.CharacterId);
        return new(master.SkillMasterTable.FindBySkillId(character.SkillId), 1, isCharacterSkill: true);
    }
}
