namespace Data;

/// <summary>The three star tasks of a stage, each with its parameter.</summary>
public sealed record StageTaskData(int Task1Id, int Task2Id, int Task3Id, int Task1Param, int Task2Param, int Task3Param);
