namespace Game;

/// <summary>Binds view and model together, and asks the screen's questions.</summary>
public sealed class TemplatePresenter : Component
{
    [Wired] TemplateView view = null!;

    readonly TemplateModel model = new();

    public void Initialize()
    {
        view.ColorButton.Subscribe(_ => model.AddCount()).AddTo(this);
        model.CurrentColor.Subscribe(view.ChangeColor).AddTo(this);
        view.DialogButton.Subscribe(_ => Ask().Forget()).AddTo(this);
        view.TitleButton.Subscribe(_ => SceneCustomBase.Go(SceneName.TITLE).Forget()).AddTo(this);
    }

    static async Task Ask()
    {
        if (await TemplateDialog.Ask("テンプレート", "メッセージ")) await CommonDialogHelper.Reboot();
    }
}
