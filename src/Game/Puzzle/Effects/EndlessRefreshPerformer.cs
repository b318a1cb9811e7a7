namespace Game;

/// <summary>A board of a run is cleared: a cut-in covers the table, on which the partner cheers and reads what was won, and leaves when the next board lies.</summary>
public sealed class EndlessRefreshPerformer : Component
{
    const float In = 0.7f, Out = 0.3f;

    [Wired] Node cover = null!;
    [Wired] SpringingLetters wonderful = null!;
    [Wired] Text timeText = null!;
    [Wired] Text tokenCountText = null!;
    [Wired] Node timeIndicator = null!;
    [Wired] Node tokenIndicator = null!;
    [Wired] Image tokenImage = null!;
    [Wired] PuzzlePartner partner = null!;
    [Wired] Particles[] confetti = [];

    public async Task Initialize(int tokenLargeIconId, PuzzlePartnerData partnerData)
    {
        tokenImage.Sprite = await AssetDataLoad.LoadTokenLargeIcon(tokenLargeIconId).OrNothing();
        await partner.Initialize(partnerData);
    }

    /// <summary>Ends when the table is covered.</summary>
    public async Task Run(int time, int tokenCount)
    {
        Node.Visible = true;
        timeIndicator.Visible = time > 0;
        tokenIndicator.Visible = tokenCount > 0;
        timeText.Value = $"ボーナス+{time}";
        tokenCountText.Value = $"+{tokenCount}個獲得！";
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_ERASE_ALL);
        foreach (var paper in confetti) paper.Play();
        wonderful.Run();
        partner.Play(PartnerAction.Fever);
        cover.Position = new(900, 0);
        await Wait.For(cover.MoveXTo(0, In, Ease.OutCubic));
    }

    public async Task EndPerformer()
    {
        await Wait.Seconds(0.45f);
        await Wait.For(cover.MoveXTo(-900, Out, Ease.InCubic));
        Node.Visible = false;
    }

    protected override void OnCreate() => Node.Visible = false;
}
