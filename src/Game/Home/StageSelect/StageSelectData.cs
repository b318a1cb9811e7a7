namespace Game;

/// <summary>One stage of the list. A stage with a record is cleared; the first without one can be played.</summary>
public sealed record StageSelectData(int Index, int StageId, bool IsCleared, bool IsPlayable, bool Star1, bool Star2, bool Star3)
{
    public static List<StageSelectData> Course(IEnumerable<StageMaster> stages, UserStage[] records)
    {
        var held = records.DistinctBy(record => record.StageId).ToDictionary(record => record.StageId);
        var rows = new List<StageSelectData>();
        var isNext = true;
        foreach (var stage in stages)
        {
            var record = held.GetValueOrDefault(stage.StageId);
            rows.Add(new(rows.Count + 1, stage.StageId, record is not null, record is not null || isNext,
                record is { IsClearStar1: > 0 }, record is { IsClearStar2: > 0 }, record is { IsClearStar3: > 0 }));
            isNext &= record is not null;
        }
        return rows;
    }
}
