namespace Game;

/// <summary>How many of the open stages and courses have been played.</summary>
public sealed record ProfileProgress(int PlayedStages, int Stages, int PlayedCourses, int Courses)
{
    const int NormalCountry = 1;

    /// <summary>Somebody who has never played stands before the first stage, which counts.</summary>
    public static ProfileProgress Of(MemoryDatabase masters, UserStage[]? played, DateTime now)
    {
        var countries = masters.CountryMasterTable.GetCountryMastersCountryType(NormalCountry).Where(country => Dates.HasCome(country.StartAt, now)).ToArray();
        var stages = countries.SelectMany(country => masters.StageMasterTable.GetStageMastersForCountryId(country.CountryId)).ToArray();
        if (played is null) return new(1, stages.Length, 1, countries.Length);

        var ids = played.Select(stage => stage.StageId).ToHashSet();
        var mine = stages.Where(stage => ids.Contains(stage.StageId)).ToArray();
        return new(mine.Length, stages.Length, mine.Select(stage => stage.CountryId).Distinct().Count(), countries.Length);
    }
}
