namespace Game;

/// <summary>A stage was cleared in the middle of a fever: these rewards come on top.</summary>
public sealed class PuzzleComboFeverFinishDialog : DialogBase
{
    [Wired] ItemIcon[] itemIcons = null!;
    [Wired] CustomButton nextButton = null!;
    [Wired] Particles glitter = null!;

    readonly ImageLoader imageLoader = new();

    public static Task Ask(int stageId) => DialogManager.Instance.ShowDialog<PuzzleComboFeverFinishDialog>(
        "Puzzle/Prefabs/Dialog/ComboFeverDialog",
        dialog => RewardRow.Show(dialog.itemIcons, DatabaseManager.Instance.StageRewardMasterTable.FindFeverClearReward(stageId), dialog.imageLoader));

    protected override void OnCreate()
    {
        base.OnCreate();
        nextButton.OnClick(Hide);
        Opened.Subscribe(_ => Shine()).AddTo(this);
    }

    void Shine()
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        glitter.Play();
        foreach (var icon in itemIcons)
            Sequence.On(icon).At(0.25f, icon.Node.ScaleTo(1.1f, 0.2f)).At(0.45f, icon.Node.ScaleTo(1, 0.2f));
    }
}
