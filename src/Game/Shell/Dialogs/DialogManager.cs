namespace Game;

/// <summary>
/// Keeps the open questions, of which only the uppermost is seen, and blurs the screen behind it. When it has been
/// answered, the one below comes back by itself.
/// </summary>
public sealed class DialogManager : SystemComponent<DialogManager>
{
    [Wired] BlurPerformer blurPerformer = null!;
    [Wired] Node frontTapGuard = null!;
    [Wired] Node errorLayer = null!;

    /// <summary>By layer, then in the order in which they were asked: the last is the uppermost.</summary>
    readonly List<DialogBase> questions = [];
    readonly Subject<Unit> allHidden = new();
    DialogBase? uppermost;
    int blurActiveCount;
    int frontTapGuardCount;

    /// <summary>The dialog that has come up last, until it has closed.</summary>
    public DialogBase? CurrentShowDialog { get => field.OrNull(); private set; }

    public bool IsShow => CurrentShowDialog is { IsShow: true };

    /// <summary>The current dialog is on its way in or out.</summary>
    public bool IsWait => CurrentShowDialog is { IsWait: true };

    /// <summary>Fires when the last open dialog has closed.</summary>
    public Observable<Unit> OnHideAllDialog => allHidden;

    /// <summary>A question waits for its answer.</summary>
    public bool IsOpen => questions.Count > 0;

    /// <summary>The uppermost question lies above everything that can stand over a screen.</summary>
    internal bool IsAboveStories => IsOpen && questions[^1].Layer > DialogType.UiFront;

    /// <summary>
    /// Asks the player and ends with the answer, which the dialog holds. Ends by cancellation when a scene change comes
    /// between, errors excepted.
    /// </summary>
    /// <param name="fill">Sets what the dialog shows as long as it stands.</param>
    public async Task<T> ShowDialog<T>(string template, Action<T>? fill = null, DialogType layer = DialogType.UiFront) where T : DialogBase
    {
        if (layer != DialogType.Error && SceneChange.Instance.IsLeaving) throw new OperationCanceledException("The screen is about to go.");
        var dialog = Resources.Template<T>(template)!.Copy(ParentOf(layer));
        dialog.Node.Visible = false;
        dialog.Layer = layer;
        fill?.Invoke(dialog);
        questions.Insert(questions.FindLastIndex(question => question.Layer <= layer) + 1, dialog);
        await dialog.Answered;
        return dialog;
    }

    /// <summary>Tells something, with one button.</summary>
    public Task ShowCommonDialog(
        string title, string message, CommonDialog.Size size = CommonDialog.Size.Small, DialogType layer = DialogType.UiFront,
        string accept = StringDefine.Common.BASE_BUTTON_TEXT_ACCEPT) =>
        ShowDialog<CommonDialog>(CommonDialog.Template, dialog => dialog.SetDialogParams(title, message, size, accept, cancel: null), layer);

    /// <summary>Asks with two buttons; true when the player accepts.</summary>
    public async Task<bool> ShowCommonDialog(
        string title, string message, string accept, string cancel,
        CommonDialog.Size size = CommonDialog.Size.Small, DialogType layer = DialogType.UiFront) =>
        (await ShowDialog<CommonDialog>(CommonDialog.Template, dialog => dialog.SetDialogParams(title, message, size, accept, cancel), layer)).IsAccepted;

    /// <summary>
    /// Hands the back key to the uppermost question. A loading cover keeps it from the questions of the screen: a request
    /// of theirs may be under way.
    /// </summary>
    public void OnAndroidBackKey()
    {
        if (!IsShow || CurrentShowDialog!.Layer == DialogType.UiFront && LoadingManager.Instance.IsShow) return;
        CurrentShowDialog!.AndroidBackKey();
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        frontTapGuard.Visible = false;
    }

    /// <summary>
    /// Compares once a frame, after all that an answer has led to, so that nothing flashes up between two questions. The
    /// last question before a scene change stands until the cover lies over it.
    /// </summary>
    protected override void OnLateUpdate(float dt)
    {
        var top = questions.Count > 0 ? questions[^1] : null;
        if (top == uppermost) return;
        if (top is null && SceneChange.Instance.Waiting > 0 && uppermost.OrNull() is { Layer: DialogType.UiFront } last)
        {
            last.Node.Touchable = false;
            return;
        }
        uppermost.OrNull()?.Disappear();
        uppermost = top;
        if (top is null) return;
        CurrentShowDialog = top;
        top.Appear();
    }

    /// <summary>Takes back all questions of a screen that is left.</summary>
    internal void CancelAll()
    {
        foreach (var question in questions.Where(question => question.Layer != DialogType.Error).ToArray()) question.Cancel();
    }

    /// <summary>The question has ended. One that nobody sees has no motion to wait for.</summary>
    internal void Drop(DialogBase dialog)
    {
        questions.Remove(dialog);
        if (dialog.IsHidden) dialog.Node.Destroy();
    }

    internal void SetActiveBlur(bool on)
    {
        blurActiveCount += on ? 1 : -1;
        if (on && blurActiveCount == 1) blurPerformer.FadeIn();
        if (on || blurActiveCount > 0) return;
        blurPerformer.FadeOut();
        allHidden.OnNext(Unit.Default);
    }

    /// <summary>Keeps taps away from everything until the result is disposed.</summary>
    internal IDisposable GuardTaps()
    {
        SetActiveFrontTapGuard(true);
        return Disposable.Create(() => SetActiveFrontTapGuard(false));
    }

    internal void SetActiveFrontTapGuard(bool on)
    {
        frontTapGuardCount += on ? 1 : -1;
        frontTapGuard.Visible = frontTapGuardCount > 0;
    }

    Node ParentOf(DialogType layer) => layer switch
    {
        DialogType.Error => errorLayer,
        DialogType.Front => GameManager.Instance.FrontLayer,
        _ => GameManager.Instance.ParentLayer,
    };
}
