/*
 * Puts a stage's three tasks into words and shows which of their stars are held. Ask opens the
 * dialog and Fill sets it up either as a list with a close button or as a prompt with a next
 * button. The text methods are static and can be used without the dialog. Tasks, stars and the
 * wired arrays are matched by position, so all must keep the same order.
 */
using System.Globalization;

namespace Game;

/// <summary>The three star tasks of a stage with the stars that are held, as a list or as the prompt after a play.</summary>
public sealed class PuzzleStageTaskDialog : DialogBase
{
    /// <summary>
    /// Applies to the prompt only; the list keeps the height that the layout gives it.
    /// </summary>
    const float PromptHeight = 530;

    [Wired] Node body = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text[] taskTexts = null!;
    [Wired] Node[] clearChecks = null!;
    [Wired] Node[] taskLines = null!;
    [Wired] CustomButton closeButton = null!;
    [Wired] CustomButton nextButton = null!;

    /// <param name="isPrompt">After a play: leads on to what follows.</param>
    public static Task Ask(StageTaskData tasks, Stars held, bool isPrompt = false) =>
        DialogManager.Instance.ShowDialog<PuzzleStageTaskDialog>("Puzzle/Prefabs/Dialog/StageTaskDialog", dialog => dialog.Fill(tasks, held, isPrompt));

    /// <summary>A task in words.</summary>
    public static string GetTaskText(int taskId, int taskParam)
    {
        var task = DatabaseManager.Instance.TaskMasterTable.FindByTaskId(taskId);
        // Fills the placeholders of the title from the master table. A taskParam of 1500 turns
        // {count} into 1500, without separators; a title that lacks a placeholder is left as it is
        // there.
        return (task.Title ?? "").Replace("{type}", task.GetTaskName()).Replace("{count}", taskParam.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>All three tasks in words.</summary>
    public static string[] GetTaskTexts(StageTaskData tasks) =>
        [GetTaskText(tasks.Task1Id, tasks.Task1Param), GetTaskText(tasks.Task2Id, tasks.Task2Param), GetTaskText(tasks.Task3Id, tasks.Task3Param)];

    protected override void OnCreate()
    {
        base.OnCreate();
        // Next only closes the dialog; what follows is up to the caller, who awaits Ask.
        nextButton.OnClick(Hide);
    }

    void Fill(StageTaskData tasks, Stars held, bool isPrompt)
    {
        dialogTitle.SetTitleText(isPrompt
            ? StringDefine.Puzzle.PUZZLE_STAGE_TASK_DIALOG_TITLE_EVALUATION : StringDefine.Puzzle.PUZZLE_STAGE_TASK_DIALOG_TITLE_CONDITIONS);
        closeButton.Node.Visible = !isPrompt;
        nextButton.Node.Visible = isPrompt;
        // Changes the height alone and keeps the width.
        if (isPrompt) body.Size = body.Size with { Y = PromptHeight };
        var texts = GetTaskTexts(tasks);
        var isHeld = held.ToArray();
        // Runs over the three texts, so each wired array and the stars need at least three
        // entries.
        for (var i = 0; i < texts.Length; i++)
        {
            taskTexts[i].Value = texts[i];
            clearChecks[i].Visible = isHeld[i];
            // A task whose star is not yet held is dimmed to half.
            taskLines[i].Alpha = isHeld[i] ? 1 : 0.5f;
        }
    }
}
