namespace Data;

/// <summary>What every request tells that closes a play.</summary>
public interface IPlayReport
{
    int Score { get; set; }
    int IsClearStar1 { get; set; }
    int IsClearStar2 { get; set; }
    int IsClearStar3 { get; set; }
}
