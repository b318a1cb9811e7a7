namespace Data;

/// <summary>The unit of a subscription's term.</summary>
public enum PeriodType
{
    Day = 1,
    Week,
    Month,
    Event,
}
