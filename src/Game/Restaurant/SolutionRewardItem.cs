namespace Game;

/// <summary>A line that tells of a reward.</summary>
public sealed class SolutionRewardItem : Component
{
    [Wired] Image imgItem = null!;
    [Wired] Text tmpText = null!;

    public Image ImgItem => imgItem;
    public Text TmpText => tmpText;
}
