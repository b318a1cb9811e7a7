using Studio.Boards;
using Studio.Build;
using Studio.Checks;
using Studio.Tuning;

public sealed class CheckTests
{
    [Fact]
    public void The_content_passes_every_check()
    {
        using var repository = new Repository().CopySources();
        var workspace = repository.Workspace;
        AllChecks.Run(workspace);
        Assert.Empty(workspace.Problems.Lines);
    }

    [Fact]
    public void Faults_are_listed_at_once_with_file_line_and_reason()
    {
        using var repository = new Repository().CopySources();
        var expected = new List<string>();
        Break("things/dishes.csv", "ごはん*2 おしお", "ごはん*2 おさとう", "おさとう in the recipe is no food");
        Break("things/countries.csv", "4CA66B", "green", "MainColor: \"green\" is no colour");
        Break("things/persons.csv", "10004010001", "10004019999", "there is no costume 10004019999");
        Break("restaurants/orders.csv", "おちゃづけ + おにぎり", "おちゃづけ + おむすび", "おむすび is no dish");
        Break("restaurants/special-orders.csv", "ポルミ,おにぎり", "ポルカ,おにぎり", "there is no guest ポルカ");
        Break("tables/RestaurantExpandRestrictionMaster.csv", "2,5,1", "2,2,1", "country 2 never reaches level 2");
        Break("tables/ShopSpecialRewardMaster.csv", "20100001,4,101000001,5", "20100001,1,1,5", "crystals cannot be among");
        Break("tables/ExchangeTokenMaster.csv", "6,5,100", "6,5,90", "must have one rate");
        Break("tables/SkillMaster.csv", "10,0,9,4,", "10,0,9,3,", "skill 1 would leave a single tile behind");
        Break("tables/SkillMaster.csv", "6,10,1,0,0,8,1", "6,10,1,0,0,10,1", "skill 2 is not ready before the first fever");
        Break("tables/TaskMaster.csv", "7,5,{type}を", "6,5,{type}を", "Unique failed");
        Break("tables/StarRewardMaster.csv", "40,1,1,10", "40,12,1,10", "there is no reward 12 1");
        Break("tables/LoginBonusMaster.csv", "1,1,1,1,2020-01-01 00:00:00", "1,1,1,9,2020/01/01", "there is no asset LoginBonus/animations/9/animation_9_prefab");
        Break("stages/country-2.csv", "102200002,cherries", "102200002,pear", "there is no shape pear");
        Break("stages/country-3.csv", ",queue 4,", ",queue four,", "\"queue four\" is no gimmick");
        Break("stories/101001.txt", "left トヴリク", "above トヴリク", "must name a place");
        Break("stories/101004.txt", "right ミミル idle: 「おかわり」", "right トヴリク idle: 「おかわり」", "トヴリク stands in two places");
        Break("stories/101004.txt", "日本って、どっち？", "日本って、どっち？ あっち？ それとも、ずっと ずっと むこうの あっち？", "does not fit its balloon");
        Break("stories/102002.txt", "きのう {dish1}を", "きのう {dish2}を", "\"{dish2}を 一つ、うら口に わすれたでしょう。\" names nothing");
        Break("stories/102017.txt", "…うまかった。", "日本の お店の、さいしょの とくべつな お客さんだ！", "stands in stories/102001.txt too");
        Break("tables/TutorialActionMaster.csv", "1000,1,Story", "1000,1,Tale", "there is no command \"Tale\"");
        Break("tables/TutorialActionMaster.csv", "\"\"Time\"\"", "\"\"Clock\"\"", "no screen has a \"Clock\"");
        Break("tables/TutorialStepMaster.csv", "110,9999,", "110,100,", "step 110 does not lead to the end");
        Break("tables/TutorialExplainMaster.csv", "おなじ 食べものを", "おなじ 食べものを なんども なんども", "is too wide for its balloon");
        Break("sound/effects.txt", "wood C5*0.48 G5@0.06*0.36", "wood H5", "H5 is no note");

        var workspace = repository.Workspace;
        AllChecks.Run(workspace);
        Studio.Sounds.Effect.ReadAll(workspace, new(workspace));

        string[] found = [.. workspace.Problems.Lines];
        foreach (var fault in expected) Assert.Contains(found, line => line.StartsWith(fault.Split('|')[0], StringComparison.Ordinal) && line.Contains(fault.Split('|')[1], StringComparison.Ordinal));

        void Break(string file, string from, string to, string reason) => expected.Add($"{file}:{repository.Change(file, from, to)}: |{reason}");
    }

    /// <summary>The five pairs of the first stage bring 100 to 140 points.</summary>
    [Theory]
    [InlineData(600, false)]
    [InlineData(601, true)]
    public void A_score_star_asks_for_no_more_than_one_unbroken_combo(int goal, bool isRefused)
    {
        using var repository = new Repository().CopySources();
        repository.Change("stages/country-2.csv", "love,1,,,45,score 500,", $"love,1,,,45,score {goal},");
        var workspace = repository.Workspace;
        new StageCheck().Run(new(workspace));
        Assert.Equal(isRefused, workspace.Problems.Any);
    }

    [Fact]
    public void One_quick_combo_wins_every_score_star_of_the_first_stages()
    {
        using var repository = new Repository();
        var workspace = Workspace.Open(Repository.Root, repository.Store);
        var tuner = new Tuner(workspace, plays: 20);
        foreach (var stage in Course.ReadAll(workspace).Where(stage => stage is { Country: 2, Number: <= 10 }))
        {
            var least = tuner.Play(stage, Player.Quick).Min(play => play.Score);
            foreach (var star in new[] { stage.Line["second star"], stage.Line["third star"] })
                if (star.Split(' ') is ["score", var goal]) Assert.InRange(int.Parse(goal), 1, least);
        }
    }

    [Theory]
    [InlineData("a gap", "its order has gaps", 0, 0, 0, 1, 2, 0, 0, 3)]
    [InlineData("two at one place", "overlaps", 0, 0, 0, 1, 1, 0, 0, 2)]
    [InlineData("a floating tile", "floats", 0, 0, 0, 1, 2, 0, 1, 2)]
    [InlineData("a tile beyond the edge", "outside", 0, 0, 0, 1, 15, 0, 0, 2)]
    public void Broken_layouts_are_refused(string what, string reason, params int[] numbers)
    {
        var layout = new FieldInfo([.. numbers.Chunk(4).Select(slot => new FieldData(slot[0], slot[1], slot[2], slot[3]))]);
        Assert.True(LayoutCheck.Fault(layout)?.Contains(reason), what);
    }
}
