using Networks;

namespace App;

/// <summary>Asks a new player for a name until the server has taken one.</summary>
sealed class NameRegistration(Component owner)
{
    const string Title = "ユーザー登録";

    /// <summary>False when an error leads the player elsewhere.</summary>
    public async Task<bool> Run()
    {
        var dialog = NameInputDialog.Create(DialogType.Front);
        dialog.SetDialogParams(Title, StringDefine.Tutorial.DIALOG_MESSAGE_NAME_INPUT);
        // There is nothing behind this question to go back to.
        dialog.AndroidBackKeyEvent = () => { };
        DialogManager.Instance.AddDialog(dialog, DialogType.Front);
        while (true)
        {
            DialogManager.Instance.ShowDialog<NameInputDialog>(DialogType.Front);
            string name = await owner.Wait.For(dialog.OkButtonEvent);
            var error = await Register(name, dialog);
            if (!error.IsError()) return true;
            if (error.ErrorTransitionId != 0) return false;
        }
    }

    async Task<ErrorInfo> Register(string name, DialogBase dialog)
    {
        var repository = new UserNameRepository(dialog);
        bool isRefused = false;
        using var refusals = repository.NgWordEvent.Subscribe(_ => isRefused = true);
        await owner.Wait.For(repository.ApiUserName(name));
        if (isRefused)
        {
            var notice = DialogManager.Instance.ShowCommonDialog(
                Title, StringDefine.User.DIALOG_MESSAGE_NG_WORD, layer: DialogType.Front);
            await owner.Wait.For(notice.WaitAsync());
        }
        return repository.ApiErrorInfo!;
    }
}
