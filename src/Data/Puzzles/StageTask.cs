/*
 * Gathers the figures of a play through SetValue and turns them into three star verdicts through
 * IsClearTask. For a verdict, the task id is looked up in the master table to get its type, and
 * CheckTaskClear compares the gathered figure with the task's parameter. The figures must be set
 * before IsClearTask is called, since it judges what is stored at that moment.
 */
namespace Data;

/// <summary>Collects during a play what the star tasks ask about, and judges them at its end.</summary>
public sealed class StageTask(StageTaskData? stageTaskData, TaskMasterTable tasks)
{
    public int Score { get; private set; }
    public bool UseFeverComboFlg { get; private set; }
    public bool FeverComboFinish { get; private set; }
    public int MaxComboCount { get; private set; }

    /// <summary>Whole seconds left at the clear.</summary>
    public int ClearTime { get; private set; }

    public bool UseGimmick { get; private set; }
    public bool StageClear { get; private set; }

    /// <summary>
    /// Score and time take the latest value, while the combo keeps its peak: 5 and then 3 stays 5.
    /// The flags ignore the value and, once set, stay set.
    /// </summary>
    public void SetValue(TaskType type, int value = 1)
    {
        switch (type)
        {
            case TaskType.Score: Score = value; break;
            case TaskType.UseFever: UseFeverComboFlg = true; break;
            case TaskType.FeverFinish: FeverComboFinish = true; break;
            case TaskType.MaxCombo: MaxComboCount = Math.Max(MaxComboCount, value); break;
            case TaskType.UseGimmick: UseGimmick = true; break;
            case TaskType.Time: ClearTime = value; break;
            case TaskType.StageClear: StageClear = true; break;
        }
    }

    /// <summary>
    /// Thresholds are inclusive, and flag tasks ignore the parameter. None or an unlisted type
    /// counts as not cleared.
    /// </summary>
    public bool CheckTaskClear(TaskType type, int value) => type switch
    {
        TaskType.Score => Score >= value,
        TaskType.UseFever => UseFeverComboFlg,
        TaskType.FeverFinish => FeverComboFinish,
        TaskType.MaxCombo => MaxComboCount >= value,
        TaskType.UseGimmick => UseGimmick,
        TaskType.Time => ClearTime >= value,
        TaskType.StageClear => StageClear,
        _ => false
    };

    /// <summary>
    /// Without task data the default tuple gives three times false.
    /// </summary>
    public (bool Star1, bool Star2, bool Star3) IsClearTask() => stageTaskData is not { } data
        ? default
        : (CheckClearTask(data.Task1Id, data.Task1Param), CheckClearTask(data.Task2Id, data.Task2Param), CheckClearTask(data.Task3Id, data.Task3Param));

    bool CheckClearTask(int taskId, int taskParam) => CheckTaskClear((TaskType)tasks.FindByTaskId(taskId).Type, taskParam);
}
