using App;
using Database.Puzzles;
using Utility;

namespace Server.Play;

/// <summary>How far the player has come in the courses.</summary>
static class Courses
{
    /// <summary>A stage can be played that is cleared, the first of its country, or the next after a cleared one.</summary>
    public static bool CanPlay(this Session session, StageMaster stage)
    {
        if (session.State.FindUserRestaurant(stage.CountryId) is null) return false;
        if (session.IsCleared(stage.StageId)) return true;

        var stages = session.Database.StageMasterTable.GetStageMastersForCountryId(stage.CountryId);
        return stages.First().StageId == stage.StageId
            || stages.Any(previous => previous.NextStageId == stage.StageId && session.IsCleared(previous.StageId));
    }

    public static bool IsCleared(this Session session, int stageId) =>
        Array.Exists(session.State.SuStage ?? [], stage => stage.StageId == stageId);

    /// <summary>The endless course is open while every stage there is has been cleared; new stages close it.</summary>
    public static void CheckEndless(this Session session)
    {
        var cleared = (session.State.SuStage ?? []).Select(stage => stage.StageId).ToHashSet();
        var countries = session.Database.CountryMasterTable.GetCountryMastersCountryType((int)CountryType.Normal)
            .Where(country => Dates.HasCome(country.StartAt, session.Now))
            .Select(country => country.CountryId)
            .ToHashSet();
        var stages = session.Database.StageMasterTable.All.Where(stage => countries.Contains(stage.CountryId)).ToArray();
        session.Param.CanPlayEndless = stages.Length > 0 && stages.All(stage => cleared.Contains(stage.StageId)) ? 1 : 0;
    }
}
