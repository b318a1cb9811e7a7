using App;
using Puzzles;

namespace StageSelect;

/// <summary>Explains a gimmick and leads back to the start dialog.</summary>
public sealed class GimmickDetailDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text gimmickDetailText = null!;
    [Wired] Image gimmickImage = null!;
    [Wired] CustomButton closeButton = null!;

    public static GimmickDetailDialog Provide() =>
        DialogManager.Instance.Provide<GimmickDetailDialog>("StageSelect/GimmickDetailDialog");

    public void SetGimmickData(GimmickType type, Sprite sprite)
    {
        dialogTitle.SetTitleText(type.GetGimmickName() ?? "");
        gimmickDetailText.Value = type.GetGimmickDescription() ?? "";
        gimmickImage.Sprite = sprite;
    }

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = StageStartDialog.Return;
        closeButton.OnClick(StageStartDialog.Return);
    }
}
