/*
 * Runs the content checks on sound and on deliberately broken sources, and plays stages to see
 * that their goals can be reached. The tests that run checks on sources work on a repository with
 * copied sources and read the outcome from the workspace's Problems. The tuning test only plays,
 * so it opens the workspace at Repository.Root. The layout cases need no workspace and call
 * LayoutCheck directly.
 */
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
        // All faults go into one copy before a single run, which shows that one fault doesn't hide
        // the others. No replacement holds a line break, so the line numbers noted by earlier
        // breaks stay right.
        using var repository = new Repository().CopySources();
        var expected = new List<(string Where, string Reason)>();
        Break("things/dishes.csv", @"^(\d.*) \S+$", "$1 おさとう", "おさとう in the recipe is no food");
        Break("things/countries.csv", @"^(\d+,[^,]+,\d,)\w+", "$1green", "MainColor: \"green\" is no colour");
        Break("things/persons.csv", @"\d+$", "10004019999", "there is no costume 10004019999");
        Break("restaurants/orders.csv", @"^(\d+,\d+,[^,]+,\d+,\d+,)[^,]+", "$1おむすび", "おむすび is no dish");
        Break("restaurants/special-orders.csv", @"^(\d+,\d+,\d+,)[^,]+", "$1ポルカ", "there is no guest ポルカ");
        Break("tables/RestaurantExpandRestrictionMaster.csv", @"^2,\d+", "2,2", "country 2 never reaches level 2");
        Break("tables/ExchangeTokenMaster.csv", @"(,6,3),\d+", "$1,90", "must have one rate");
        Break("tables/SkillMaster.csv", @"^(\d+,[^,]+,10,0,9),\d+", "$1,3", "would leave a single tile behind");
        Break("tables/SkillMaster.csv", @"^(\d+,[^,]+,6,\d+,1,0,0),\d+", "$1,10", "is not ready before the first fever");
        Break("tables/TaskMaster.csv", "^7,", "6,", "Unique failed");
        Break("tables/StarRewardMaster.csv", @"^(\d+),\d+,\d+", "$1,12,1", "there is no reward 12 1");
        Break("tables/LoginBonusMaster.csv", @"^(\d+,\d+,\d+),\d+,[^,]+", "$1,9,2020/01/01", "there is no asset LoginBonus/animations/9/animation_9_prefab");
        Break("stages/country-2.csv", @"^(\d+,\d+),\w+", "$1,nothing", "there is no shape nothing");
        Break("stages/country-3.csv", @",queue \d+,", ",queue four,", "\"queue four\" is no gimmick");
        Break("tables/TutorialActionMaster.csv", ",Story,", ",Tale,", "there is no command \"Tale\"");
        Break("tables/TutorialActionMaster.csv", @"(ArrowTarget\W+)\w+", "$1Clock", "no screen has a \"Clock\"");
        Break("tables/TutorialStepMaster.csv", ",9999,", ",100,", "does not lead to the end");
        Break("tables/TutorialExplainMaster.csv", @"^(\d+,\d+,\d+,""[^""]*)$", "$1 なんども なんども なんども", "is too wide for its balloon");
        Break("sound/effects.txt", ": wood .*", ": wood H5", "H5 is no note");

        // This story is sound by itself; it supplies the sentence that the next one repeats.
        repository.Write("stories/101003.txt", "小屋\nひとつめ\n\nleft トヴリク idle: ここには もう だれも いないと おもって いたよ。\n");
        // Each spoken line of this story has a fault of its own. The nested braces put a literal
        // {dish1} into the text.
        repository.Write("stories/101004.txt", $"""
            小屋
            ふたつめ

            left トヴリク idle: ここには もう だれも いないと おもって いたよ。
            right トヴリク idle: ここだよ。
            above ミミル idle: どこ？
            right ミミル idle: {new string('あ', 46)}
            right ミミル idle: いつもの {"{dish1}"}だよ。
            """);
        Expect("stories/101004.txt", 4, "stands in stories/101003.txt too");
        Expect("stories/101004.txt", 5, "トヴリク stands in two places");
        Expect("stories/101004.txt", 6, "must name a place");
        Expect("stories/101004.txt", 7, "does not fit its balloon");
        Expect("stories/101004.txt", 8, "names nothing");

        var workspace = repository.Workspace;
        AllChecks.Run(workspace);
        // The sound effects are read in a call of their own, and the bad note is expected among
        // the same Problems.
        Studio.Sounds.Effect.ReadAll(workspace, new(workspace));

        string[] found = [.. workspace.Problems.Lines];
        // Looks for expected faults that were not found. Further lines are allowed, as one broken
        // value can upset several checks.
        Assert.DoesNotContain(expected, fault => !Array.Exists(found, line => line.StartsWith(fault.Where, StringComparison.Ordinal) && line.Contains(fault.Reason, StringComparison.Ordinal)));

        // Change runs first, as an argument, and its result is the line number to expect.
        void Break(string file, string pattern, string replacement, string reason) => Expect(file, repository.Change(file, pattern, replacement), reason);

        void Expect(string file, int line, string reason) => expected.Add(($"{file}:{line}: ", reason));
    }

    /// <summary>The five pairs of this stage bring 100 to 140 points.</summary>
    [Theory]
    [InlineData(600, false)]
    [InlineData(601, true)]
    public void A_score_star_asks_for_no_more_than_one_unbroken_combo(int goal, bool isRefused)
    {
        using var repository = new Repository().CopySources();
        // Replaces the whole row of stage 1. The pairs bring 100 + 110 + 120 + 130 + 140 = 600
        // points in one combo, so a goal of 600 passes and 601 is refused.
        repository.Change("stages/country-2.csv", "^1,.*", $"1,101000001,love,1,,,45,score {goal},combo 5,ごはん*2 おしお たまご");
        var workspace = repository.Workspace;
        new StageCheck().Run(new(workspace));
        Assert.Equal(isRefused, workspace.Problems.Any);
    }

    /// <summary>Even the slow have a day on which they are slower than that.</summary>
    [Fact]
    public void The_first_stages_leave_slow_players_time_and_give_quick_ones_every_score_star()
    {
        using var repository = new Repository();
        var workspace = Workspace.Open(Repository.Root, repository.Store);
        var tuner = new Tuner(workspace, plays: 20);
        foreach (var stage in Course.ReadAll(workspace).Where(stage => stage is { Country: 2, Number: <= 10 }))
        {
            // Of 20 plays at least 18 must clear the stage within its seconds, so two may fail.
            Assert.InRange(tuner.Play(stage, Player.Slow).Count(play => play.IsClear && play.NeededTime <= stage.Line.Int("seconds")), 18, 20);
            // The worst score of the quick player is the limit, so each of these plays reaches the
            // star.
            var least = tuner.Play(stage, Player.Quick).Min(play => play.Score);
            // Only goals of the form "score 500" match the pattern; stars with another kind of
            // goal are passed over.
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
        // Four numbers make one tile. The first case gives (0, 0, 0, 1) and (2, 0, 0, 3), whose
        // last numbers jump from 1 to 3 and leave the gap.
        var layout = new FieldInfo([.. numbers.Chunk(4).Select(slot => new FieldData(slot[0], slot[1], slot[2], slot[3]))]);
        // Fault gives null where it finds nothing, and the assertion fails on null as it does on a
        // different reason.
        Assert.True(LayoutCheck.Fault(layout)?.Contains(reason), what);
    }
}
