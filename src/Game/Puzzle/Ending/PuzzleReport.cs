/*
 * Closes a play by telling the server its result and turning the answer into a PuzzleOutcome. Send
 * first writes the final values into the play's tasks through Judge, then takes one path by trial
 * data, game type and tutorial flag. The star flags are read back from those tasks, so judging has
 * to come first. A trial builds its outcome locally and asks no server. A null reply travels up as
 * a null outcome.
 */
namespace Game;

/// <summary>Tells the server how a play has ended, and reads from its answer what that has brought.</summary>
sealed class PuzzleReport(PuzzlePlay play, PuzzleStageData data, Component asker)
{
    static UserData Player => UserDataCache.Instance.UserData;

    PuzzleModel Model => play.Model;
    int StageId => play.Stage.StageId;

    /// <summary>Null when the server could not be told.</summary>
    public async Task<PuzzleOutcome?> Send()
    {
        // A fever finish does not count on a stage in endless mode, whatever the model says.
        var isFever = Model.GetFeverClear() && !play.Stage.IsEndlessMode;
        Judge(isFever);
        // Trial data wins over the game type, and the game type over the tutorial: an Endless or
        // Event stage takes its own path even while IsTutorial is true.
        var outcome = data.Trial is not null ? Trial(isFever) : play.Stage.PuzzleGameType switch
        {
            PuzzleGameType.Endless => await SendEndless(),
            PuzzleGameType.Event => await SendEvent(),
            _ when UserDataCache.Instance.IsTutorial => await SendTutorial(isFever),
            _ => await SendNormal(isFever)
        };
        // The bonus is the path's score minus the bare one: 12500 against 12000 gives 500.
        // SendEvent already uses the bare score, so its bonus comes out as 0.
        return outcome is null ? null : outcome with
        {
            TimeBonus = outcome.Score - Model.Score.CurrentValue, IsWon = !play.Stage.IsEndlessMode || play.Run.IsAnyCleared
        };
    }

    /// <summary>The player gives up.</summary>
    public async Task<bool> SendDefeat() => data.Trial is not null
        || await asker.Send(new PuzzleGameEndRequest { Score = Model.GetResultScore(), Gimmicks = play.Gimmicks.GetGimmickCount() }) is not null;

    void Judge(bool isFever)
    {
        play.Task.SetValue(TaskType.StageClear);
        play.Task.SetValue(TaskType.Time, (int)Model.GameTime);
        // The bare score goes in, not GetResultScore, so time left cannot help to fulfil a score
        // task.
        play.Task.SetValue(TaskType.Score, Model.Score.CurrentValue);
        if (isFever) play.Task.SetValue(TaskType.FeverFinish);
    }

    PuzzleOutcome Trial(bool isFever)
    {
        var (first, second, third) = play.Task.IsClearTask();
        var score = Model.GetResultScore();
        // The score doubles as high score, and with no stars held before, each star earned here
        // counts as new.
        return new(score, score, new(first, second, third), default, IsFirstClear: !play.Stage.IsEndlessMode, isFever, play.Run.GetClearCount());
    }

    async Task<PuzzleOutcome?> SendNormal(bool isFever)
    {
        // Read before the request goes out, so that the answer cannot change what counts as held
        // before.
        var before = Stars.Of(Player.SuStage?.FirstOrDefault(held => held.StageId == StageId));
        var score = Model.GetResultScore();
        var reply = await asker.Send(new PuzzleGameEndRequest
        {
            IsClear = 1, IsComboFeverFinish = isFever.ToInt(), Gimmicks = play.Gimmicks.GetGimmickCount()
        }.Reporting(ResultOf(score)));
        if (reply is null) return null;
        return PuzzleOutcome.Of(score, reply.Action, before) with { IsFirstClear = reply.Action.IsFirstClear.ToBool(), IsFeverFinish = isFever };
    }

    async Task<PuzzleOutcome?> SendTutorial(bool isFever)
    {
        var score = Model.GetResultScore();
        var reply = await asker.Send(new TutorialPuzzleGameEndRequest
        {
            IsClear = 1, IsComboFeverFinish = isFever.ToInt()
        }.Reporting(ResultOf(score)));
        return reply is null ? null : PuzzleOutcome.Of(score, reply.Action, default) with { IsFirstClear = true, IsFeverFinish = isFever };
    }

    async Task<PuzzleOutcome?> SendEndless()
    {
        var before = Stars.Of(Record());
        int score = Model.GetResultScore(), cleared = play.Run.GetClearCount();
        var reply = await asker.Send(new PuzzleEndlessEndRequest
        {
            ClearOrder = cleared, Gimmicks = play.Gimmicks.GetGimmickCount()
        }.Reporting(ResultOf(score)));
        if (reply is null) return null;
        // The record is looked up again after the reply. If there is still none, the high score is
        // 0 and no stars are held.
        return (Record() is { } record ? PuzzleOutcome.Of(score, record, before) : new(score, 0, default, before)) with { ClearCount = cleared };

        IStageScore? Record() => Player.SuEndless?.FirstOrDefault(held => held.StageId == StageId);
    }

    /// <summary>Events count the bare score, without the bonus for time left.</summary>
    async Task<PuzzleOutcome?> SendEvent()
    {
        var chosen = data.EventStageSelectData;
        // Without a chosen event stage, no stars count as held before.
        var before = chosen is null ? default : new Stars(chosen.IsStarClear1, chosen.IsStarClear2, chosen.IsStarClear3);
        int score = Model.Score.CurrentValue, cleared = play.Run.GetClearCount();
        var reply = await asker.Send(new PuzzleEventEndlessEndRequest
        {
            ClearOrder = cleared, Gimmicks = play.Gimmicks.GetGimmickCount()
        }.Reporting(ResultOf(score)));
        return reply is null ? null : PuzzleOutcome.Of(score, reply.Action, before) with { ClearCount = cleared };
    }

    PlayResult ResultOf(int score)
    {
        var (first, second, third) = play.Task.IsClearTask();
        return new(score, first, second, third);
    }
}
