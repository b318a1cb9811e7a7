/*
 * Shows the name, description and picture of one gimmick, with the texts looked up by its type and
 * the sprite supplied by the caller.
 */
namespace Game;

/// <summary>Explains a gimmick.</summary>
public sealed class GimmickDetailDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text gimmickDetailText = null!;
    [Wired] Image gimmickImage = null!;

    public static Task Ask(GimmickType type, Sprite sprite) => DialogManager.Instance.ShowDialog<GimmickDetailDialog>("StageSelect/GimmickDetailDialog", dialog =>
    {
        // A missing text row gives its key rather than null, so the empty text only stands in for
        // a row without a value.
        dialog.dialogTitle.SetTitleText(type.GetGimmickName() ?? "");
        dialog.gimmickDetailText.Value = type.GetGimmickDescription() ?? "";
        dialog.gimmickImage.Sprite = sprite;
    });
}
