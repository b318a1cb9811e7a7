namespace Game;

/// <summary>What there is to choose from, and what is chosen.</summary>
public sealed class ModelCheckModel
{
    readonly ReactiveProperty<SkeletonChoice?> choice = new();
    readonly ReactiveProperty<IReadOnlyList<CostumeMaster>> skinMasters = new([]);
    readonly ReactiveProperty<IReadOnlyList<SkeletonDataType>> canSelectTypes = new([]);

    public IReadOnlyList<CharacterMaster> CharacterMasters { get; } = [.. DatabaseManager.Instance.CharacterMasterTable.All];

    /// <summary>Tells of real changes only, so that each choice is loaded once.</summary>
    public ReadOnlyReactiveProperty<SkeletonChoice?> Choice => choice;
    public ReadOnlyReactiveProperty<IReadOnlyList<CostumeMaster>> SkinMasters => skinMasters;
    public ReadOnlyReactiveProperty<IReadOnlyList<SkeletonDataType>> CanSelectTypes => canSelectTypes;

    /// <summary>Shows a figure as it works in the restaurant, in its own clothes.</summary>
    public void SelectCharacter(int index)
    {
        var character = CharacterMasters[index];
        choice.Value = new(character.CharacterId, character.CostumeId, SkeletonDataType.Restaurant);
        skinMasters.Value = [.. DatabaseManager.Instance.CostumeMasterTable.All.Where(costume =>
            character.IsCustomizable.ToBool() ? costume.PersonId == character.PersonId : costume.CostumeId == character.CostumeId)];
        // Only who has a skill plays along in the puzzle.
        canSelectTypes.Value = character.SkillId != 0 ? [SkeletonDataType.Restaurant, SkeletonDataType.Puzzle] : [SkeletonDataType.Restaurant];
    }

    public void SelectSkin(int index) => choice.Value = choice.Value! with { SkinId = skinMasters.Value[index].CostumeId };

    public void SelectType(int index) => choice.Value = choice.Value! with { Type = canSelectTypes.Value[index] };
}
