/*
 * Joins the server's lists of opened story ids with the master tables to make the rows that the
 * story list shows. GetCourses gives the upper level and GetStories the one below; the Id of a
 * course row is what GetStories takes as its course, a country id or an event id depending on the
 * tab. The opened ids are copied once at construction, while the tables are read anew on each
 * call. An opened id without a row in its table yields nothing.
 */
using static Data.AssetAddress;

namespace Game;

/// <summary>Sorts the opened stories into courses: one for the hut where all began and for each country with a restaurant, one for each event.</summary>
public sealed class TalkListModel(StoryListData opened)
{
    const float FaceScale = 0.66f;

    static DatabaseManager Masters => DatabaseManager.Instance;

    readonly HashSet<int> stories = [.. opened.StoryIds ?? []];
    readonly HashSet<int> eventStories = [.. opened.EventStoryIds ?? []];

    /// <summary>In the order of their first stories.</summary>
    public IReadOnlyList<TalkListCellData> GetCourses(TalkListMain.TabType tab) => tab == TalkListMain.TabType.EventStory ? GetEvents() : GetCountries();

    /// <summary>The stories of a course.</summary>
    public IReadOnlyList<TalkListCellData> GetStories(TalkListMain.TabType tab, int course) => tab == TalkListMain.TabType.EventStory
        ? [.. from story in Masters.EventStoryMasterTable.All
              where eventStories.Contains(story.StoryId) && story.EventId == course
              select Story(story.StoryId, story.HeaderText, story.Title, story.CharacterId)]
        : [.. from story in Masters.StoryMasterTable.All
              where stories.Contains(story.StoryId) && story.CountryId == course
              select Story(story.StoryId, story.HeaderText, story.Title, story.CharacterId)];

    /// <summary>
    /// DistinctBy keeps the first opened story of each country in table order; that story sets the
    /// place of the row and, for the tutorial country, whose face it shows. Opened stories 5, 6 and
    /// 9 in countries 1, 1 and 2 give two rows, made from 5 and 9. A country without a master row
    /// is dropped.
    /// </summary>
    TalkListCellData[] GetCountries() =>
    [
        .. from first in Masters.StoryMasterTable.All.Where(story => stories.Contains(story.StoryId)).DistinctBy(story => story.CountryId)
           let country = Masters.CountryMasterTable.TryFindByCountryId(first.CountryId, out var row) ? row : null
           where country is not null
           select country.CountryId == RulesDefine.TutorialCountry
               ? new TalkListCellData(country.CountryId, country.Name ?? "", Face(first.CharacterId), PictureScale: FaceScale)
               : new(country.CountryId, string.Format(null, StringDefine.Talk.TALK_LIST_COUNTRY_NAME_FORMAT, country.Name), AssetDataLoad.Address(TEXTURE_COUNTRY_ICON_PATH, country.CountryId)),
    ];

    TalkListCellData[] GetEvents() =>
    [
        .. from id in Masters.EventStoryMasterTable.All.Where(story => eventStories.Contains(story.StoryId)).Select(story => story.EventId).Distinct()
           let row = Masters.EventMasterTable.TryFindByEventId(id, out var found) ? found : null
           where row is not null
           select new TalkListCellData(id, row.Name ?? "", AssetDataLoad.Address(TEXTURE_EVENT_BANNER_PATH, id)),
    ];

    /// <summary>Titles break their lines for the card of the story; here they stand on one.</summary>
    static TalkListCellData Story(int id, string? header, string? title, int characterId) =>
        new(id, OneLine(title), Face(characterId), OneLine(header));

    /// <summary>
    /// A character missing from the table falls back to person id 0, so the row still gets an
    /// address.
    /// </summary>
    static string Face(int characterId) =>
        AssetDataLoad.Address(TEXTURE_PERSON_PATH, Masters.CharacterMasterTable.TryFindByCharacterId(characterId, out var character) ? character.PersonId : 0);

    /// <summary>
    /// Takes out real line breaks and also the written pair of backslash and n, with no space in
    /// their place, so words on either side of a break are joined.
    /// </summary>
    static string OneLine(string? text) => (text ?? "").Replace("\n", "").Replace("\\n", "");
}
