namespace Game;

/// <summary>Answers the taps, asks the screen's questions, and shows the tutorial where its arrows point.</summary>
public sealed class TemplatePresenter : Component, ITutorialAction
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

    /// <summary>In the tutorial nothing here reacts but what a command's arrow points at.</summary>
    public void AskForCommand() => TutorialManager.Instance?.NextCommand(this);

    IEnumerable<Node>? ITutorialAction.Targets(string name) => name == "DialogButton" ? [dialogButton.Node] : null;

    async Task Ask()
    {
        var isAccepted = UserDataCache.Instance.IsTutorial
            ? await TemplateDialog.Ask("チュートリアル", "チュートリアル中です")
            : await TemplateDialog.Ask("テンプレート", "メッセージ");
        if (isAccepted) await CommonDialogHelper.Reboot();
        else AskForCommand();
    }
}
