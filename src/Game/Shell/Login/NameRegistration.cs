using static Game.StringDefine.Profile;

namespace Game;

/// <summary>Asks for a name until the server has taken one.</summary>
public static class NameRegistration
{
    const string Title = StringDefine.Tutorial.DIALOG_TITLE_NAME_INPUT;

    static readonly string[] ReadyNames = ["こむぎ", "もなか", "きなこ", "だいふく", "ぽてと", "まめた", "みかん", "わかめ", "らっかせい", "おこげ"];

    /// <summary>A new player needs a name.</summary>
    public static Task Run(Component asker) => NameInputDialog.Ask(
        Title, StringDefine.Tutorial.DIALOG_MESSAGE_NAME_INPUT, name => Register(asker, name, Title, DialogType.Front),
        readyName: ReadyNames[Loop.Random.Next(ReadyNames.Length)], okText: StringDefine.Tutorial.DIALOG_OK_TEXT_NAME_INPUT, layer: DialogType.Front);

    /// <summary>A named player may keep the old name.</summary>
    public static Task Change(Component asker) => NameInputDialog.Ask(
        DIALOG_TITLE_NAME_INPUT, DIALOG_MESSAGE_NAME_INPUT, name => Register(asker, name, DIALOG_TITLE_NAME_INPUT, DialogType.UiFront),
        defaultName: UserDataCache.Instance.UserData.GcUser?.Name ?? "", okText: DIALOG_OK_TEXT_NAME_INPUT, isDisplayCloseButton: true);

    static async Task<bool> Register(Component asker, string name, string title, DialogType layer)
    {
        const int refusedWord = ErrorCodeDefine.User.RegistrationFailure;
        var error = UserDataCache.Instance.IsTutorial
            ? (await asker.Try(new TutorialUserNameRequest { Name = name }, refusedWord)).Error
            : (await asker.Try(new UserNameRequest { Name = name }, refusedWord)).Error;
        if (error is { ErrorCode: refusedWord })
            await DialogManager.Instance.ShowCommonDialog(title, StringDefine.User.DIALOG_MESSAGE_NG_WORD, layer: layer);
        return error is null;
    }
}
