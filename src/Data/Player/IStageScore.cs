namespace Data;

/// <summary>The best score on a stage and its three star tasks, wherever they are told.</summary>
public interface IStageScore
{
    int HighScore { get; set; }

    int IsClearStar1 { get; set; }

    int IsClearStar2 { get; set; }

    int IsClearStar3 { get; set; }
}
