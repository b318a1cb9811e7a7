namespace Game;

/// <summary>What the tables say of a story: the words on its title card, the folder of its pictures, its music and where it is told.</summary>
/// <param name="Restaurant">Null where its country has none.</param>
public sealed record StoryCover(string HeaderText, string Title, string PerformerFile, string Bgm, RestaurantMaster? Restaurant)
{
    /// <summary>Fails with the missing key if there is no such story.</summary>
    public static StoryCover Find(int storyId, bool isEvent)
    {
        var masters = DatabaseManager.Instance;
        if (!isEvent)
        {
            var story = masters.StoryMasterTable.FindByStoryId(storyId);
            var restaurant = FindRestaurant(storyId, story.CountryId);
            return new(story.HeaderText ?? "", story.Title ?? "", story.PerformerFile ?? "", FindBgm(story.CountryId, restaurant), restaurant);
        }
        var ofEvent = masters.EventStoryMasterTable.All.FirstOrDefault(row => row.StoryId == storyId)
            ?? throw new KeyNotFoundException($"There is no event story {storyId}.");
        return new(ofEvent.HeaderText ?? "", ofEvent.Title ?? "", ofEvent.PerformerFile ?? "", BgmName.BGM_10000001, FindRestaurant(storyId, RulesDefine.DEFAULT_COUNTRY));
    }

    /// <summary>Cook and waiter wear their uniforms, as on the floor; everybody else comes in everyday clothes.</summary>
    public long ClothesOf(CharacterMaster character) =>
        character.CharacterId == Restaurant?.CookCharacterId || character.CharacterId == Restaurant?.WaiterCharacterId
            ? character.CostumeId
            : SkeletonDataBase.DefaultSkinId;

    /// <summary>A special order is told in its restaurant, any other story in its country's first one.</summary>
    static RestaurantMaster? FindRestaurant(int storyId, int countryId)
    {
        var restaurants = DatabaseManager.Instance.RestaurantMasterTable;
        var order = DatabaseManager.Instance.MissionKeyMasterTable.All.FirstOrDefault(row => row.StartStoryId == storyId || row.EndStoryId == storyId);
        return (order is null ? null : restaurants.FindByCountryIdAndCountryLevel(order.CountryId, order.Level))
            ?? restaurants.FindByCountryId(countryId).FirstOrDefault();
    }

    static string FindBgm(int countryId, RestaurantMaster? restaurant) =>
        countryId == RulesDefine.TutorialCountry ? BgmName.BGM_10100002
        : string.IsNullOrEmpty(restaurant?.BgmFile) ? BgmName.BGM_10000001
        : restaurant.BgmFile;
}
