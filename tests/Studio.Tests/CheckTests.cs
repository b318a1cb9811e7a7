using Studio.Checks;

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
        Break("tables/SkillMaster.csv", "10,0,9,4,", "10,0,9,3,", "skill 7 would leave a single tile behind");
        Break("tables/TaskMaster.csv", "7,5,{type}を", "6,5,{type}を", "Unique failed");
        Break("tables/StarRewardMaster.csv", "40,1,1,10", "40,12,1,10", "there is no reward 12 1");
        Break("tables/LoginBonusMaster.csv", "1,1,1,1,2020-01-01 00:00:00", "1,1,1,9,2020/01/01", "there is no asset LoginBonus/animations/9/animation_9_prefab");
        Break("stages/country-2.csv", "102200002,cherries", "102200002,pear", "there is no shape pear");
        Break("stages/boards.txt", "bento おべんとう", "bento", "needs a name and a title");
        Break("stages/country-3.csv", ",queue 4,", ",queue four,", "\"queue four\" is no gimmick");
        Break("stories/101001.txt", "left トヴリク", "above トヴリク", "must name a place");
        Break("sound/effects.txt", "wood C5*0.48 G5@0.06*0.36", "wood H5", "H5 is no note");

        var workspace = repository.Workspace;
        AllChecks.Run(workspace);
        Studio.Sounds.Effect.ReadAll(workspace);

        string[] found = [.. workspace.Problems.Lines];
        foreach (string fault in expected) Assert.Contains(found, line => line.StartsWith(fault.Split('|')[0], StringComparison.Ordinal) && line.Contains(fault.Split('|')[1], StringComparison.Ordinal));

        void Break(string file, string from, string to, string reason) => expected.Add($"{file}:{repository.Change(file, from, to)}: |{reason}");
    }

    [Theory]
    [InlineData("a gap", "its order has gaps", 0, 0, 0, 1, 2, 0, 0, 3)]
    [InlineData("two at one place", "overlaps", 0, 0, 0, 1, 1, 0, 0, 2)]
    [InlineData("a floating tile", "floats", 0, 0, 0, 1, 2, 0, 1, 2)]
    [InlineData("a tile beyond the edge", "outside", 0, 0, 0, 1, 15, 0, 0, 2)]
    public void Broken_layouts_are_refused(string what, string reason, params int[] numbers)
    {
        var layout = new Puzzles.FieldInfo([.. numbers.Chunk(4).Select(slot => new Puzzles.FieldData(slot[0], slot[1], slot[2], slot[3]))]);
        Assert.True(LayoutCheck.Fault(layout)?.Contains(reason), what);
    }
}
