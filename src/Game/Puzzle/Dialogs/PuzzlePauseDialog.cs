namespace Game;

/// <summary>Stands over a paused play: go on, start anew, go home, and the switches of the sounds.</summary>
public sealed class PuzzlePauseDialog : DialogBase
{
    [Wired] CustomButton retryButton = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomToggle toggleBgm = null!;
    [Wired] CustomToggle toggleSe = null!;

    Func<Task> startAnew = null!;
    bool isLeaving;

    /// <summary>True when the player gives up and goes home, false when the play goes on.</summary>
    /// <param name="startAnew">Asks before the same stage once more.</param>
    public static async Task<bool> Ask(Func<Task> startAnew) =>
        (await DialogManager.Instance.ShowDialog<PuzzlePauseDialog>("Puzzle/Prefabs/Dialog/PauseDialog", dialog => dialog.startAnew = startAnew)).isLeaving;

    protected override void OnCreate()
    {
        base.OnCreate();
        retryButton.OnClick(() => Leave(StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_RETRY_START_BUTTON, startAnew));
        homeButton.OnClick(() => Leave(StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_HOME_RESTAURANT_BUTTON));
        cancelButton.OnClick(Hide);
        toggleBgm.Initialize(SoundManager.Instance.SwitchBGM, UtilPreferences.Instance.GetBool(PreferencesDefine.BGM_MUTE, true));
        toggleSe.Initialize(SoundManager.Instance.SwitchSE, UtilPreferences.Instance.GetBool(PreferencesDefine.SE_MUTE, true));
    }

    /// <summary>Whoever accepts has ended the play: if nothing else begins, the way leads home.</summary>
    async Task Leave(string accept, Func<Task>? next = null)
    {
        if (!await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_RETRY_TITLE, StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_RETRY,
            accept, StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_CANCEL_BUTTON)) return;
        if (next is not null) await next();
        isLeaving = true;
        Hide();
    }
}
