using System.Globalization;
using App;
using Database;

namespace Puzzles;

/// <summary>The three star tasks of a stage, as a list or as the prompt after a play.</summary>
public sealed class PuzzleStageTaskDialog : DialogBase
{
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text[] taskTexts = null!;
    [Wired] Node[] clearChecks = null!;
    [Wired] Node[] taskLines = null!;
    [Wired] CustomButton closeButton = null!;
    [Wired] CustomButton nextButton = null!;

    Action? nextButtonEvent;

    public static PuzzleStageTaskDialog Provide() =>
        DialogManager.Instance.Provide<PuzzleStageTaskDialog>("Puzzle/Prefabs/Dialog/StageTaskDialog");

    /// <summary>A task in words.</summary>
    public static string GetTaskText(int taskId, int taskParam)
    {
        var task = DatabaseManager.Instance.TaskMasterTable.FindByTaskId(taskId);
        return (task.Title ?? "").Replace("{type}", task.GetTaskName()).Replace("{count}", taskParam.ToString(CultureInfo.InvariantCulture));
    }

    /// <param name="callback">Decides where both buttons and the back key lead.</param>
    /// <param name="isPrompt">Shows "next" in place of "close".</param>
    public void SetTitleAndCallback(string title, Action callback, bool isPrompt)
    {
        dialogTitle.SetTitleText(title);
        nextButtonEvent = callback;
        closeButton.Node.Visible = !isPrompt;
        nextButton.Node.Visible = isPrompt;
    }

    public void ClearCheck(params ReadOnlySpan<bool> isClear)
    {
        for (var i = 0; i < isClear.Length; i++)
        {
            clearChecks[i].Visible = isClear[i];
            taskLines[i].Alpha = isClear[i] ? 1 : 0.5f;
        }
    }

    /// <summary>A stage without a row leaves the lines as they are.</summary>
    public void SetStageData(int stageId, PuzzleGameType puzzleGameType, int eventId)
    {
        var masters = DatabaseManager.Instance;
        if (puzzleGameType == PuzzleGameType.Normal && masters.StageMasterTable.TryFindByStageId(stageId, out var stage))
            SetTasks((stage.Task1Id, stage.Task1Param), (stage.Task2Id, stage.Task2Param), (stage.Task3Id, stage.Task3Param));
        else if (puzzleGameType == PuzzleGameType.Endless && masters.EndlessMasterTable.TryFindByStageId(stageId, out var endless))
            SetTasks((endless.Task1Id, endless.Task1Param), (endless.Task2Id, endless.Task2Param), (endless.Task3Id, endless.Task3Param));
        else if (puzzleGameType == PuzzleGameType.Event && masters.EventEndlessMasterTable.TryFindByEventIdAndStageId(eventId, stageId, out var ofEvent))
            SetTasks((ofEvent.Task1Id, ofEvent.Task1Param), (ofEvent.Task2Id, ofEvent.Task2Param), (ofEvent.Task3Id, ofEvent.Task3Param));
    }

    protected override void OnCreate()
    {
        dialogTitle.SetTitleText(StringDefine.Puzzle.PUZZLE_STAGE_TASK_DIALOG_TITLE_CONDITIONS);
        AndroidBackKeyEvent = Next;
        closeButton.OnClick(Next);
        nextButton.OnClick(Next);
    }

    void Next() => nextButtonEvent?.Invoke();

    void SetTasks(params ReadOnlySpan<(int Id, int Param)> tasks)
    {
        for (var i = 0; i < tasks.Length; i++) taskTexts[i].Value = GetTaskText(tasks[i].Id, tasks[i].Param);
    }
}
