/*
 * Shows a single place of a ranking, with a medal or a number for the rank and a frame that marks
 * the player's own row.
 */
using System.Globalization;

namespace Game;

/// <summary>One place of a ranking; the first three have medals.</summary>
public sealed class PuzzleRankingDialogView : ListRow
{
    [Wired] Text nameText = null!;
    [Wired] Text scoreText = null!;
    [Wired] Text rankingNumber = null!;
    [Wired] Image rankingIcon = null!;
    [Wired] Image rankingFrame = null!;

    /// <summary>The medals of the first three places.</summary>
    [Setting] public Sprite[] Medals { get; set; } = [];
    [Setting] public Sprite? FramePlayer { get; set; }
    [Setting] public Sprite? FrameNormal { get; set; }

    public void SetRankingData(int rank, string userName, int score, bool isPlayer)
    {
        nameText.Value = userName;
        scoreText.Value = score.ToStringThousandSeparator();
        // The number of sprites sets how many places get a medal. With three, rank 3 takes
        // Medals[2], while rank 4 is written as a number; so is a rank below 1, which would have
        // no index.
        var hasMedal = rank >= 1 && rank <= Medals.Length;
        rankingIcon.Node.Visible = hasMedal;
        if (hasMedal) rankingIcon.Sprite = Medals[rank - 1];
        rankingNumber.Value = hasMedal ? "" : rank.ToString(CultureInfo.InvariantCulture);
        // Set in both cases, so a view that showed the player before does not keep that frame.
        rankingFrame.Sprite = isPlayer ? FramePlayer : FrameNormal;
    }
}
