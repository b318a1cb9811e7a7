namespace Game;

/// <summary>Shows one figure, which plays one of its animations over and over.</summary>
public sealed class CharacterPresenter : Component
{
    /// <summary>The figure is drawn in parts, cut where something can lie between its arms.</summary>
    const string SEPARATOR_START_WITH_SLOT_NAME = "SE";

    [Wired] Figure skeletonAnimation = null!;

    readonly ReactiveProperty<IReadOnlyList<string>> skeletonAnimationNames = new([]);
    SkeletonChoice? wanted;

    public ReadOnlyReactiveProperty<IReadOnlyList<string>> SkeletonAnimationNames => skeletonAnimationNames;

    /// <summary>Of several quick choices only the last is shown. Somebody else does not begin mirrored.</summary>
    public async Task SetSkeletonData(SkeletonChoice choice)
    {
        if (wanted?.CharacterId != choice.CharacterId) skeletonAnimation.Flip = false;
        wanted = choice;
        SkeletonDataBase skeleton = choice.Type == SkeletonDataType.Puzzle
            ? new SkeletonDataType2(choice.CharacterId, choice.SkinId)
            : new SkeletonDataType1(choice.CharacterId, choice.SkinId);
        var data = await Wait.For(skeleton.CreateSkeletonDataAsset());
        if (wanted != choice) return;
        skeletonAnimation.Data = data;
        skeletonAnimation.Split(SEPARATOR_START_WITH_SLOT_NAME);
        skeletonAnimationNames.Value = [.. data.Names];
        SetAnimation(data.Names.First());
    }

    public void SetAnimation(string name) => skeletonAnimation.Play(name);

    public void SetInversion() => skeletonAnimation.Flip = !skeletonAnimation.Flip;
}
