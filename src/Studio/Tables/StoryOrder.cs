namespace Studio.Tables;

/// <summary>What the scripts of a special order's two stories may refer to: who comes, and what he would like to eat.</summary>
sealed record StoryOrder(int Guest, IReadOnlyDictionary<string, string> Names)
{
    /// <summary>The orders by the ids of their stories.</summary>
    public static IReadOnlyDictionary<int, StoryOrder> All(MasterRows rows)
    {
        var people = rows.Get<CharacterMaster>().ToDictionary(character => character.CharacterId, character => character.Name!);
        var dishes = rows.Get<CookingMaster>().ToDictionary(dish => dish.CookingId, dish => dish.Name!);
        var wishes = rows.Get<MissionAchievementSettingMaster>().ToDictionary(wish => wish.MissionId);
        return (
            from order in rows.Get<MissionKeyMaster>()
            from story in new[] { order.StartStoryId, order.EndStoryId }
            where story != 0
            select (story, order)).DistinctBy(entry => entry.story).ToDictionary(entry => entry.story, entry => Of(entry.order));

        StoryOrder Of(MissionKeyMaster order)
        {
            var names = new Dictionary<string, string>();
            if (people.TryGetValue(order.CharacterId, out var guest)) names["{guest}"] = guest;
            if (wishes.TryGetValue(order.MissionId, out var wish))
                foreach (var ordered in wish.GetDishes())
                    if (dishes.TryGetValue(ordered.CookingId, out var dish)) names[$"{{dish{ordered.Number}}}"] = dish;
            return new(order.CharacterId, names);
        }
    }

    public string Fill(string line) => Names.Aggregate(line, (text, name) => text.Replace(name.Key, name.Value));
}
