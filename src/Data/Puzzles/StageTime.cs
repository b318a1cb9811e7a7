namespace Data;

/// <summary>The clock of a stage in seconds: at the start, at most, and what a pair wins where that differs from the rule.</summary>
public sealed record StageTime(float Limit, float MaxLimit, float? AddTime = null);
