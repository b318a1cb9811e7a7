/*
 * Builds the rows for runs of several boards, their foods and their gimmicks. A run and its boards
 * are joined by the stage number, and a positive event number sends either to the event's tables
 * instead of the endless course's. Tiles counts what a board holds, and both the foods of a run
 * and the pairs of a board rest on that count.
 */
using Studio.Boards;
using Studio.Build;

namespace Studio.Tables;

/// <summary>Runs of boards against one clock, of the endless course and of events.</summary>
static class EndlessRows
{
    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        // A stage without boards yields an empty group here, which is how a run without boards is
        // noticed below.
        var boards = workspace.Table("stages/endless.csv").Rows.ToLookup(line => line.Int("stage"));
        foreach (var run in workspace.Table("stages/runs.csv").Rows)
        {
            AddRun(rows, workspace, run);
            // This is the stage's first line in the table, whatever its order column says; its
            // tiles alone decide the run's foods.
            var first = boards[run.Int("stage")].FirstOrDefault();
            if (first is null) workspace.Problems.Add(run.Origin, "a run needs boards");
            else StageRows.AddFoods(rows, run.Origin, run.Int("stage"), 2, 0, Tiles(workspace, first), pairsOfEach: 1);
        }
        // Boards are written for each stage in the table, also for one that no run names.
        foreach (var board in boards.SelectMany(stage => stage)) AddBoard(rows, workspace, board);
        foreach (var line in workspace.Table("stages/gimmick-sets.csv").Rows)
        {
            // A run takes all gimmicks of a set, whatever their stage: each stands under a stage that does not exist.
            int set = line.Int("set"), number = 0;
            // The numbers start at 1, so set 3 gets the ids 31, 32 and so on. An eleventh gimmick
            // would get 41, the first id of set 4.
            foreach (var gimmick in GimmickPlan.ReadAll(line, workspace))
                rows.Add(line.Origin, StageRows.Gimmick(workspace, set * 10 + ++number, set, gimmick, layout: 0));
        }
    }

    static void AddRun(MasterRows rows, Workspace workspace, TableRow run)
    {
        int stage = run.Int("stage"), seconds = run.Int("seconds");
        // The order of these columns matters, as the stars are taken by position for Task1 to
        // Task3.
        var stars = new[] { "first star", "second star", "third star" }.Select(column => StageRows.Star(workspace, run, column)).ToArray();
        // Zero means no event, and the run then belongs to the endless course, whose row has no Id
        // or EventId set.
        if (run.Int("event") is > 0 and var eventId)
            rows.Add(run.Origin, new EventEndlessMaster
            {
                Id = stage,
                EventId = eventId,
                StageId = stage,
                NextStageId = run.Int("next"),
                Name = run["name"],
                PuzzleLimitTime = seconds, PuzzleMaxLimitTime = seconds,
                Task1Id = (int)stars[0].Task, Task1Param = stars[0].Param,
                Task2Id = (int)stars[1].Task, Task2Param = stars[1].Param,
                Task3Id = (int)stars[2].Task, Task3Param = stars[2].Param,
            });
        else
            rows.Add(run.Origin, new EndlessMaster
            {
                StageId = stage,
                NextStageId = run.Int("next"),
                Name = run["name"],
                PuzzleLimitTime = seconds, PuzzleMaxLimitTime = seconds,
                Task1Id = (int)stars[0].Task, Task1Param = stars[0].Param,
                Task2Id = (int)stars[1].Task, Task2Param = stars[1].Param,
                Task3Id = (int)stars[2].Task, Task3Param = stars[2].Param,
            });
    }

    static void AddBoard(MasterRows rows, Workspace workspace, TableRow board)
    {
        // Two tiles make a pair: 40 on the layout and 4 waiting give 22. An odd count is rounded
        // down.
        int stage = board.Int("stage"), order = board.Int("order"), pairs = Tiles(workspace, board) / 2;
        // The two tables space their ids differently: order 2 of stage 3 is 32 for an event and 62
        // in the endless course. Orders must stay below 10 and 20 respectively, or they run into
        // the next stage's ids; in an event, order 12 of stage 3 would be 42, as is order 2 of
        // stage 4.
        if (board.Int("event") is > 0 and var eventId)
            rows.Add(board.Origin, new EventEndlessStageMaster
            {
                Id = stage * 10 + order,
                EventId = eventId,
                StageId = stage,
                StageOrder = order,
                Pattern = board.Int("layout"),
                AddTile = board.Int("deliveries"),
                UseTile = pairs,
                GimmickId = board.Int("set"),
                RecoverTime = board.Int("recover"),
                ClearRecoverTime = board.Int("clear"),
                Token = board.Int("token"),
            });
        else
            rows.Add(board.Origin, new EndlessStageMaster
            {
                Id = stage * 20 + order,
                StageId = stage,
                StageOrder = order,
                Pattern = board.Int("layout"),
                AddTile = board.Int("deliveries"),
                UseTile = pairs,
                GimmickId = board.Int("set"),
                RecoverTime = board.Int("recover"),
                ClearRecoverTime = board.Int("clear"),
                Token = board.Int("token"),
            });
    }

    /// <summary>A board fills its layout; tiles of a queue stand beside it.</summary>
    static int Tiles(Workspace workspace, TableRow board)
    {
        // A board whose set has no line in the table has nothing waiting, and only its layout
        // counts.
        var set = workspace.Table("stages/gimmick-sets.csv").Rows.FirstOrDefault(line => line.Int("set") == board.Int("set"));
        // Only gimmicks of type Line add tiles, each as many as its first number says.
        var waiting = set is null ? 0 : GimmickPlan.ReadAll(set, workspace).Where(gimmick => gimmick.Type == GimmickType.Line).Sum(gimmick => gimmick.Numbers[0]);
        return workspace.Layouts.Get(board.Int("layout")).FieldList.Count + waiting;
    }
}
