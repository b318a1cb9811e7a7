namespace Data;

/// <summary>How an order is cancelled.</summary>
public enum MissionCancelMethodType
{
    UpToThreeADay = 1,
    Donuts,
    ADS,
}
