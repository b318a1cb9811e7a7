namespace Game;

/// <summary>What the tables say of a story: the words on its title card, the folder of its pictures and its music.</summary>
public sealed record StoryCover(string HeaderText, string Title, string PerformerFile, string Bgm)
{
    /// <summary>Fails with the missing key if there is no such story.</summary>
    public static StoryCover Find(int storyId, bool isEvent)
    {
        var masters = DatabaseManager.Instance;
        if (!isEvent)
        {
            var story = masters.StoryMasterTable.FindByStoryId(storyId);
            return new(story.HeaderText ?? "", story.Title ?? "", story.PerformerFile ?? "", FindBgm(storyId, story.CountryId));
        }
        var ofEvent = masters.EventStoryMasterTable.All.FirstOrDefault(row => row.StoryId == storyId)
            ?? throw new KeyNotFoundException($"There is no event story {storyId}.");
        return new(ofEvent.HeaderText ?? "", ofEvent.Title ?? "", ofEvent.PerformerFile ?? "", BgmName.BGM_10000001);
    }

    /// <summary>A special order is told to the music of its restaurant, any other story to that of its country's first one.</summary>
    static string FindBgm(int storyId, int countryId)
    {
        if (countryId == RulesDefine.TutorialCountry) return BgmName.BGM_10100002;
        var restaurants = DatabaseManager.Instance.RestaurantMasterTable;
        var order = DatabaseManager.Instance.MissionKeyMasterTable.All.FirstOrDefault(row => row.StartStoryId == storyId || row.EndStoryId == storyId);
        var restaurant = (order is null ? null : restaurants.FindByCountryIdAndCountryLevel(order.CountryId, order.Level))
            ?? restaurants.FindByCountryId(countryId).FirstOrDefault();
        return string.IsNullOrEmpty(restaurant?.BgmFile) ? BgmName.BGM_10000001 : restaurant.BgmFile;
    }
}
