namespace Studio.Checks;

/// <summary>Scenes, boosters, skills, runs, exchange, shop, campaigns and the constants of the rules.</summary>
sealed class CatalogueCheck : ICheck
{
    const int DaysOfACampaign = 4;

    /// <summary>The screens that other rows and links lead to by number.</summary>
    static readonly int[] Scenes = [.. Enumerable.Range(1, 8), .. Enumerable.Range(10, 9)];

    public void Run(CheckContext context)
    {
        CheckBoosters(context);
        foreach (var scene in Scenes)
            if (!context.Master.SceneMasterTable.TryFindBySceneId($"{scene}", out _)) context.Workspace.Problems.Add(new("tables/SceneMaster.csv"), $"scene {scene} is missing");
        context.Demand<SkillMaster>(skill => skill.SelectType != 0, skill => $"skill {skill.SkillId} must say how it selects");
        context.Demand<SkillMaster>(skill => !PicksPairs(skill) || skill.SelectCount % 2 == 0, skill => $"skill {skill.SkillId} would leave a single tile behind");
        var feverStart = PuzzleRules.Read(context.Master.UserDefineMasterTable).ComboFeverStart;
        context.Demand<SkillMaster>(skill => skill.GaugeMaxCount == 0 || skill.GaugeMaxCount < feverStart * skill.GaugeAddPoint, skill => $"skill {skill.SkillId} is not ready before the first fever");

        var runs = context.All<EndlessStageMaster>().ToLookup(board => board.StageId);
        context.Demand<EndlessMaster>(run => Rises(runs[run.StageId].Select(board => (board.StageOrder, board.Token))), _ => "a run needs boards whose order and token rise");
        var eventRuns = context.All<EventEndlessStageMaster>().ToLookup(board => board.StageId);
        context.Demand<EventEndlessMaster>(run => Rises(eventRuns[run.StageId].Select(board => (board.StageOrder, board.Token))), _ => "a run needs boards whose order and token rise");
        context.Demand<EventEndlessMaster>(run => context.All<EventEndlessMaster>().Count(other => other.StageId == run.StageId) == 1, run => $"stage {run.StageId} belongs to two events");

        var opening = context.All<EventStoryPointMaster>().Where(point => point.Quantity == 0).CountBy(point => point.EventId).ToDictionary();
        context.Demand<EventStoryMaster>(story => opening.GetValueOrDefault(story.EventId) == 1, story => $"event {story.EventId} needs exactly one opening story");

        var tokens = context.All<TokenMaster>().ToDictionary(token => token.EventId, token => token.TokenId);
        context.Demand<ExchangeProductMaster>(product => tokens.GetValueOrDefault(product.EventId) == product.PaymentObjectId, _ => "the price is in another event's token");
        context.Demand<ShopSubscriptionMaster>(row => row.ShopSubscriptionId == row.ShopSpecialId, _ => "a subscription has the id of its special product");

        var days = context.All<LoginBonusRewardMaster>().CountBy(reward => reward.LoginBonusId).ToDictionary();
        context.Demand<LoginBonusMaster>(campaign => days.GetValueOrDefault(campaign.LoginBonusId) >= DaysOfACampaign, _ => $"a campaign has at least {DaysOfACampaign} days");

        foreach (var constant in typeof(UserDefineMasterTable).GetFields().Where(field => field is { IsLiteral: true, FieldType.Name: "String" }))
            if (!context.Master.UserDefineMasterTable.TryFindByDefineKey((string)constant.GetRawConstantValue()!, out _))
                context.Workspace.Problems.Add(new("tables/UserDefineMaster.csv"), $"the constant {constant.Name} is missing");
    }

    static void CheckBoosters(CheckContext context)
    {
        var master = context.Master;
        foreach (var id in RulesDefine.Boosters)
        {
            var origin = new Build.Origin("things/items.csv");
            if (!master.ItemMasterTable.TryFindByItemId(id, out _)) context.Workspace.Problems.Add(origin, $"the booster {id} is missing");
            if (!master.SkillMasterTable.TryFindBySkillId(id, out _)) context.Workspace.Problems.Add(origin, $"the booster {id} has no skill");
            if (!master.ShopDirectMasterTable.TryFindByObjectId(id, out var offer) || master.ShopItemMasterTable.FindByShopItemIdAndType(offer.ShopId, (int)ProductType.Direct) is null)
                context.Workspace.Problems.Add(origin, $"the booster {id} cannot be bought before a stage");
        }
    }

    static bool PicksPairs(SkillMaster skill) => (SkillType)skill.SkillType is SkillType.Drop or SkillType.TileChange or SkillType.Swap;

    static bool Rises(IEnumerable<(int Order, int Token)> boards)
    {
        var list = boards.ToList();
        return list.Count > 0 && list.Zip(list.Skip(1)).All(pair => pair.First.Order < pair.Second.Order && pair.First.Token < pair.Second.Token);
    }
}
