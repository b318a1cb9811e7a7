using App;
using Database;
using Utility;

namespace Puzzles;

/// <summary>A stage was cleared in the middle of a fever: these rewards come on top.</summary>
public sealed class PuzzleComboFeverFinishDialog : DialogBase
{
    [Wired] ItemIcon[] itemIcons = null!;
    [Wired] CustomButton nextButton = null!;
    [Wired] Particles glitter = null!;

    readonly ImageLoader imageLoader = new();
    Action? nextSceneEvent;

    public static PuzzleComboFeverFinishDialog Provide() =>
        DialogManager.Instance.Provide<PuzzleComboFeverFinishDialog>("Puzzle/Prefabs/Dialog/ComboFeverDialog");

    /// <param name="next">Decides what follows; the dialog does not close by itself.</param>
    public void Open(int stageId, Action next)
    {
        nextSceneEvent = next;
        RewardRow.Show(itemIcons, DatabaseManager.Instance.StageRewardMasterTable.FindFeverClearReward(stageId), imageLoader);
        DialogManager.Instance.ShowDialog<PuzzleComboFeverFinishDialog>();
    }

    protected override void OnCreate()
    {
        nextButton.OnClick(() => nextSceneEvent?.Invoke());
        AndroidBackKeyEvent = () => nextSceneEvent?.Invoke();
        OnStartCloseAnimation.Subscribe(_ => Shine()).AddTo(this);
    }

    void Shine()
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_REWORD);
        glitter.Play();
        foreach (var icon in itemIcons)
            Sequence.On(icon).At(0.25f, icon.Node.ScaleTo(1.1f, 0.2f)).At(0.45f, icon.Node.ScaleTo(1, 0.2f));
    }
}
