namespace Game;

/// <summary>One gimmick of a cleared stage; a tap explains it.</summary>
public sealed class StageStartGimmickButton : Component
{
    [Wired] Image gimmickImage = null!;
    [Wired] CustomButton customButton = null!;

    /// <summary>One picture for each kind, in the order of the kinds.</summary>
    [Setting] public Sprite[] GimmickSprites { get; set; } = [];

    /// <summary>Null hides the button.</summary>
    public void SetGimmick(GimmickMaster? gimmick)
    {
        var index = (gimmick?.GimmickType ?? 0) - 1;
        Node.Visible = index >= 0 && index < GimmickSprites.Length;
        if (!Node.Visible) return;

        var sprite = gimmickImage.Sprite = GimmickSprites[index];
        customButton.OnClick(() => GimmickDetailDialog.Ask((GimmickType)gimmick!.GimmickType, sprite));
    }
}
