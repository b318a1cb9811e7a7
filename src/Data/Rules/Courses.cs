namespace Data;

/// <summary>How far the player has come in the courses.</summary>
public static class Courses
{
    /// <summary>A stage can be played that is cleared, the first of its country, or the next after a cleared one.</summary>
    public static bool CanPlay(this ITurn turn, StageMaster stage)
    {
        if (turn.State.FindUserRestaurant(stage.CountryId) is null) return false;
        if (turn.IsCleared(stage.StageId)) return true;

        var stages = turn.Database.StageMasterTable.GetStageMastersForCountryId(stage.CountryId);
        return stages.First().StageId == stage.StageId
            || stages.Any(previous => previous.NextStageId == stage.StageId && turn.IsCleared(previous.StageId));
    }

    /// <summary>The stage to play next: progress names the last one cleared, or the one that is still to be.</summary>
    public static int NextStage(MemoryDatabase database, UserData player, int stageId) =>
        player.SuStage?.Any(stage => stage.StageId == stageId) is true
        && database.StageMasterTable.TryFindByStageId(stageId, out var cleared) && cleared.NextStageId != 0
            ? cleared.NextStageId
            : stageId;

    public static void RequireOpen(this ITurn turn, int stageId)
    {
        if (!turn.Database.StageMasterTable.TryFindByStageId(stageId, out var stage)) throw Refusal.NotFound();
        if (!turn.CanPlay(stage)) throw Refusal.NotNow(RuleTexts.StageClosed);
    }

    public static bool IsCleared(this ITurn turn, int stageId) =>
        Array.Exists(turn.State.SuStage ?? [], stage => stage.StageId == stageId);

    /// <summary>The player's best on a stage; without score and stars while it is not cleared.</summary>
    public static UserStage StageOf(this ITurn turn, int stageId) =>
        Array.Find(turn.State.SuStage ?? [], stage => stage.StageId == stageId)
        ?? new() { CountryId = turn.Database.StageMasterTable.FindByStageId(stageId).CountryId, StageId = stageId };

    /// <summary>Enters a cleared stage, and names the rewards that are due for it.</summary>
    public static StageRewardMaster[] ClearStage(this ITurn turn, int stageId, PlayResult result, bool isFeverFinish)
    {
        var isFirst = !turn.IsCleared(stageId);
        var best = turn.StageOf(stageId) with { };
        result.Improve(best);
        turn.State.SuStage = turn.State.SuStage.With(best, stage => stage.StageId == stageId);
        turn.CountProgress(best.CountryId, isFirst ? stageId : 0);

        var rewards = turn.Database.StageRewardMasterTable;
        return
        [
            .. rewards.FindClearReward(stageId),
            .. isFirst ? rewards.FindFirstClearReward(stageId) : [],
            .. isFeverFinish ? rewards.FindFeverClearReward(stageId) : [],
        ];
    }

    /// <summary>The endless course is open while every stage there is has been cleared; new stages close it.</summary>
    public static void CheckEndless(this ITurn turn)
    {
        var cleared = (turn.State.SuStage ?? []).Select(stage => stage.StageId).ToHashSet();
        var countries = turn.Database.CountryMasterTable.GetCountryMastersCountryType((int)CountryType.Normal)
            .Where(country => Dates.HasCome(country.StartAt, turn.Now))
            .Select(country => country.CountryId)
            .ToHashSet();
        var stages = turn.Database.StageMasterTable.All.Where(stage => countries.Contains(stage.CountryId)).ToArray();
        turn.State.SuUserParam!.CanPlayEndless = (stages.Length > 0 && stages.All(stage => cleared.Contains(stage.StageId))).ToInt();
    }

    /// <summary>Counts cleared stages and stars anew.</summary>
    /// <param name="newStageId">The stage that was cleared for the first time, 0 for none.</param>
    static void CountProgress(this ITurn turn, int country, int newStageId)
    {
        var state = turn.State;
        var stages = Array.FindAll(state.SuStage!, stage => stage.CountryId == country);
        var held = Array.Find(state.SuStageProgress!, entry => entry.CountryId == country);
        var progress = new UserStageProgress
        {
            CountryId = country,
            StageId = newStageId != 0 ? newStageId : held?.StageId ?? 0,
            StageClearNum = stages.Length,
            Star = stages.Sum(Stars),
        };
        state.SuStageProgress = state.SuStageProgress.With(progress, entry => entry.CountryId == country);
        state.SuUserParam!.Star = state.SuStage!.Sum(Stars);
        turn.CheckEndless();
    }

    static int Stars(UserStage stage) => stage.IsClearStar1 + stage.IsClearStar2 + stage.IsClearStar3;
}
