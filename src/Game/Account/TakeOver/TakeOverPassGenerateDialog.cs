namespace Game;

/// <summary>Shows a password that has just been issued.</summary>
public sealed class TakeOverPassGenerateDialog : DialogBase
{
    [Wired] Text passwordText = null!;
    [Wired] CustomButton passCopyButton = null!;

    public static Task Ask(string password) => DialogManager.Instance.ShowDialog<TakeOverPassGenerateDialog>(
        "Home/Prefabs/Dialog/TakeOverPassGenerateDialog", dialog => dialog.passwordText.Value = password);

    protected override void OnCreate()
    {
        base.OnCreate();
        passCopyButton.OnClick(() => CommonDialogHelper.Copy(passwordText.Value));
    }
}
