namespace Data;

/// <summary>How much of each gimmick the deal must prepare: bird pairs, waiting tiles, deliveries of the food box.</summary>
public sealed class GimmickData
{
    public int PelloWindCount { get; private set; }
    public int LineCount { get; private set; }
    public int FoodBoxCount { get; private set; }

    public void SetValue(GimmickType type, int value)
    {
        if (type == GimmickType.Line) LineCount = value;
        if (type == GimmickType.FoodBox) FoodBoxCount = value;
        if (type == GimmickType.PelloWind) PelloWindCount = value;
    }

    public void Reset() => (PelloWindCount, LineCount, FoodBoxCount) = (0, 0, 0);
}
