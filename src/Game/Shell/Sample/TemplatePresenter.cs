using App;

namespace Template;

/// <summary>Binds view and model together and owns the screen's dialog.</summary>
public sealed class TemplatePresenter : Component
{
    [Wired] TemplateView view = null!;

    readonly TemplateModel model = new();
    readonly Subject<string> sceneChangeSubject = new();

    public Observable<string> ChangeSceneName => sceneChangeSubject;

    public void Initialize()
    {
        view.ColorButton.Subscribe(_ => model.AddCount()).AddTo(this);
        model.CurrentColor.Subscribe(view.ChangeColor).AddTo(this);
        view.DialogButton.Subscribe(_ => DialogManager.Instance.ShowDialog<TemplateDialog>()).AddTo(this);
        view.TitleButton.Subscribe(_ => sceneChangeSubject.OnNext(SceneName.TITLE)).AddTo(this);

        var dialog = TemplateDialog.Create();
        dialog.SetDialogParams("テンプレート", "メッセージ");
        dialog.OkButtonEvent = CommonDialogHelper.Reboot;
        dialog.CancelButtonEvent = DialogManager.Instance.HideDialog;
        DialogManager.Instance.AddDialog(dialog);
    }
}
