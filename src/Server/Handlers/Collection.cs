/*
 * Works out from the master tables and the player's progress which star rewards are due and which
 * stories are open. DueStarRewards finds the rewards for ReceiveStars, which grants them and moves
 * the mark ReceivedStar.
 */
using Server.Play;

namespace Server.Handlers;

/// <summary>Rewards for stars, and the stories a player has opened.</summary>
public static class Collection
{
    public static StarListData ListStars(Session session, StarListRequest request) => new() { Star = session.Player.ReceivedStar };

    public static StarReceiveData ReceiveStars(Session session, StarReceiveRequest request)
    {
        // The query is lazy and reads ReceivedStar; the array fixes the rows for the check, the
        // grants and the maximum.
        var due = session.DueStarRewards().ToArray();
        if (due.Length == 0) throw Refusal.Already(Texts.NoStarReward);
        foreach (var reward in due) session.Grant(reward.RewardObjectType, reward.RewardObjectId, reward.RewardQuantity);
        // The mark is the highest reward paid, not the stars owned: with 35 stars and rewards at
        // 20, 30 and 40 it becomes 30, and 40 stays open.
        return new() { Star = session.Player.ReceivedStar = due.Max(reward => reward.Star) };
    }

    public static StoryListData ListStories(Session session, StoryListRequest request)
    {
        var player = session.Player;
        var database = session.Database;
        var tutorial = database.StoryMasterTable.All.Where(story => story.CountryId == RulesDefine.TutorialCountry);
        var begun = database.MissionKeyMasterTable.All.Where(order => player.SpecialBegun.Contains(order.MissionId));
        var ended = database.MissionKeyMasterTable.All.Where(order => player.SpecialEnded.Contains(order.MissionId));
        // A mission may bring the same story twice or the id 0, both of which are dropped below.
        var stories = tutorial.Select(story => story.StoryId)
            .Concat(begun.Select(order => order.StartStoryId))
            .Concat(ended.Select(order => order.EndStoryId));
        return new()
        {
            StoryIds = [.. stories.Where(story => story != 0).Distinct()],
            EventStoryIds = [.. player.Events.SelectMany(progress => progress.StoryIds).Distinct()],
        };
    }

    internal static IEnumerable<StarRewardMaster> DueStarRewards(this Session session) =>
        session.Database.StarRewardMasterTable.All.Where(row => row.Star > session.Player.ReceivedStar && row.Star <= session.Param.Star);
}
