using Performances;

namespace App;

/// <summary>
/// Holds one dialog of each type on either layer, of which one at a time is the current one, and blurs the
/// screen behind them.
/// </summary>
public sealed class DialogManager : SystemComponent<DialogManager>
{
    [Wired] BlurPerformer blurPerformer = null!;
    [Wired] Node frontTapGuard = null!;
    [Wired] CommonDialog commonDialog = null!;
    [Wired] CommonDialog frontCommonDialog = null!;

    readonly Dictionary<(DialogType Layer, Type Type), DialogBase> dialogs = [];
    readonly List<DialogBase> sceneDialogs = [];
    readonly Subject<Unit> allHidden = new();
    int blurActiveCount;
    int frontTapGuardCount;

    /// <summary>The dialog opened last.</summary>
    public DialogBase? CurrentShowDialog { get; private set; }

    public bool IsShow => CurrentShowDialog is { IsShow: true };

    /// <summary>The current dialog is on its way in or out.</summary>
    public bool IsWait => CurrentShowDialog is { IsWait: true };

    /// <summary>Fires when the last open dialog has closed.</summary>
    public Observable<Unit> OnHideAllDialog => allHidden;

    internal bool IsOpen => CurrentShowDialog is { IsOpen: true };

    /// <summary>A hidden copy on the layer, still to be registered.</summary>
    public T Create<T>(Template<T> template, DialogType layer = DialogType.UiFront) where T : DialogBase
    {
        var manager = GameManager.Instance;
        var dialog = template.Copy(layer == DialogType.Front ? manager.FrontLayer : manager.ParentLayer);
        dialog.Node.Visible = false;
        return dialog;
    }

    /// <summary>The screen's dialog of that type, made from its built-in template when there is none yet.</summary>
    public T Provide<T>(string template) where T : DialogBase
    {
        if (GetDialog<T>() is { } present) return present;
        var dialog = Create(Resources.Template<T>(template)!);
        AddDialog(dialog);
        return dialog;
    }

    /// <summary>Registers a screen's dialog; it goes with the screen. The first of a type on a layer stays.</summary>
    public void AddDialog(DialogBase dialog, DialogType layer = DialogType.UiFront)
    {
        if (dialogs.TryAdd((layer, dialog.GetType()), dialog)) sceneDialogs.Add(dialog);
    }

    /// <summary>Destroys all dialogs that screens have registered.</summary>
    public void SceneDialogDestroy()
    {
        foreach (var dialog in sceneDialogs.ToArray()) dialog.Node.DestroyNow();
    }

    public T? GetDialog<T>(DialogType layer = DialogType.UiFront) where T : DialogBase =>
        dialogs.GetValueOrDefault((layer, typeof(T))) as T;

    /// <summary>
    /// Opens the registered dialog of that type in place of the current one. Fill it right after the call; if it
    /// is open already, its contents change in place.
    /// </summary>
    public T? ShowDialog<T>(DialogType layer = DialogType.UiFront) where T : DialogBase
    {
        var dialog = GetDialog<T>(layer);
        if (dialog is not null) Show(dialog);
        return dialog;
    }

    /// <summary>Opens the common dialog with a title, a message and one button "OK" that closes it.</summary>
    public CommonDialog ShowCommonDialog(
        string title, string message, CommonDialog.Size size = CommonDialog.Size.Small, DialogType layer = DialogType.UiFront)
    {
        var dialog = layer == DialogType.Front ? frontCommonDialog : commonDialog;
        Show(dialog);
        dialog.SetDialogParams(title, message, size);
        return dialog;
    }

    /// <summary>
    /// Closes the current dialog, but not while it is opening: whoever opens the next dialog first may call this
    /// after.
    /// </summary>
    public void HideDialog() => CurrentShowDialog?.Hide();

    /// <summary>Closes the common dialogs; those of the screens stay.</summary>
    public void HideAll()
    {
        commonDialog.Hide();
        frontCommonDialog.Hide();
    }

    /// <summary>Hands the back key to the current dialog.</summary>
    public void OnAndroidBackKey()
    {
        if (!IsShow) return;
        CurrentShowDialog!.AndroidBackKey();
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_NEGATIVE03);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        frontTapGuard.Visible = false;
        dialogs[(DialogType.UiFront, typeof(CommonDialog))] = commonDialog;
        dialogs[(DialogType.Front, typeof(CommonDialog))] = frontCommonDialog;
        foreach (var dialog in dialogs.Values) dialog.Node.Visible = false;
    }

    internal void Show(DialogBase dialog)
    {
        if (dialog.IsOpen) return;
        HideDialog();
        CurrentShowDialog = dialog;
        dialog.Show();
    }

    /// <summary>A dialog overtaken by another while it opened must not stay open behind it.</summary>
    internal void OnOpened(DialogBase dialog)
    {
        if (CurrentShowDialog == dialog) return;
        if (IsOpen) dialog.Hide();
        else CurrentShowDialog = dialog;
    }

    internal void Forget(DialogBase dialog)
    {
        if (CurrentShowDialog == dialog) CurrentShowDialog = null;
        sceneDialogs.Remove(dialog);
        foreach (var (key, _) in dialogs.Where(entry => entry.Value == dialog).ToArray()) dialogs.Remove(key);
    }

    internal void SetActiveBlur(bool on)
    {
        blurActiveCount += on ? 1 : -1;
        if (on) blurPerformer.FadeIn();
        if (on || blurActiveCount > 0) return;
        blurPerformer.FadeOut();
        allHidden.OnNext(Unit.Default);
    }

    internal void SetActiveFrontTapGuard(bool on)
    {
        frontTapGuardCount += on ? 1 : -1;
        frontTapGuard.Visible = frontTapGuardCount > 0;
    }
}
