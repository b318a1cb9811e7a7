using App;
using Utility;

namespace Puzzles;

/// <summary>Stands over a paused play: go on, start anew, go home, and the switches of the sounds.</summary>
public sealed class PuzzlePauseDialog : DialogBase
{
    const string Message = StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_RETRY;

    [Wired] CustomButton retryButton = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CustomToggle toggleBgm = null!;
    [Wired] CustomToggle toggleSe = null!;

    Action? toStart, toHome, resume;

    static DialogManager Dialogs => DialogManager.Instance;

    public static PuzzlePauseDialog Provide() => Dialogs.Provide<PuzzlePauseDialog>("Puzzle/Prefabs/Dialog/PauseDialog");

    public void SetEvents(Action toStart, Action toHome) => (this.toStart, this.toHome) = (toStart, toHome);

    public void SetResume(Action resume) => this.resume = resume;

    protected override void OnCreate()
    {
        retryButton.OnClick(() => Confirm(StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_RETRY_START_BUTTON, () => toStart?.Invoke()));
        homeButton.OnClick(() => Confirm(StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_HOME_RESTAURANT_BUTTON, () => toHome?.Invoke()));
        cancelButton.OnClick(Resume);
        AndroidBackKeyEvent = Resume;
    }

    protected override Task Initialize()
    {
        toggleBgm.Initialize(SoundManager.Instance.SwitchBGM, UtilPreferences.Instance.GetBool(PreferencesDefine.BGM_MUTE, true));
        toggleSe.Initialize(SoundManager.Instance.SwitchSE, UtilPreferences.Instance.GetBool(PreferencesDefine.SE_MUTE, true));
        return Task.CompletedTask;
    }

    void Resume()
    {
        Dialogs.HideDialog();
        resume?.Invoke();
    }

    static void Confirm(string accept, Action then) => Dialogs.ShowCommonDialog("確認", Message)
        .SetButtonEvent(then, () => Dialogs.ShowDialog<PuzzlePauseDialog>(), accept, StringDefine.Puzzle.PUZZLE_PAUSE_DIALOG_CANCEL_BUTTON);
}
