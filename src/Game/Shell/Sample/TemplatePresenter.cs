namespace Game;

/// <summary>Answers the taps, and asks the screen's questions.</summary>
public sealed class TemplatePresenter : Component
{
    [Wired] TemplateView view = null!;
    [Wired] CustomButton colorButton = null!;
    [Wired] CustomButton dialogButton = null!;
    [Wired] CustomButton titleButton = null!;

    readonly TemplateModel model = new();

    public void Initialize()
    {
        model.CurrentColor.Subscribe(view.ChangeColor).AddTo(this);
        colorButton.OnClick(model.AddCount);
        dialogButton.OnClick(Ask);
        titleButton.OnClick(() => SceneCustomBase.Go(SceneName.TITLE));
    }

    static async Task Ask()
    {
        if (await TemplateDialog.Ask("テンプレート", "メッセージ")) await CommonDialogHelper.Reboot();
    }
}
