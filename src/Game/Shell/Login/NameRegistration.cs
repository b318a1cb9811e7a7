using Networks;
using static App.StringDefine.Profile;

namespace App;

/// <summary>Asks for a name until the server has taken one.</summary>
public static class NameRegistration
{
    const string Title = "ユーザー登録";

    static readonly string[] ReadyNames = ["こむぎ", "もなか", "きなこ", "だいふく", "ぽてと", "まめた", "みかん", "わかめ", "らっかせい", "おこげ"];

    /// <summary>A new player needs a name.</summary>
    public static Task Run(INetWork owner) => NameInputDialog.Ask(
        Title, StringDefine.Tutorial.DIALOG_MESSAGE_NAME_INPUT, name => Register(owner, name, Title, DialogType.Front),
        readyName: ReadyNames[Loop.Random.Next(ReadyNames.Length)], layer: DialogType.Front);

    /// <summary>A named player may keep the old name.</summary>
    public static Task Change(INetWork owner) => NameInputDialog.Ask(
        DIALOG_TITLE_NAME_INPUT, DIALOG_MESSAGE_NAME_INPUT, name => Register(owner, name, DIALOG_TITLE_NAME_INPUT, DialogType.UiFront),
        defaultName: UserDataCache.Instance.UserData.GcUser?.Name ?? "", okText: DIALOG_OK_TEXT_NAME_INPUT, isDisplayCloseButton: true);

    static async Task<bool> Register(INetWork owner, string name, string title, DialogType layer)
    {
        var repository = new UserNameRepository(owner);
        await repository.ApiUserName(name);
        if (repository.IsRefusedWord)
            await DialogManager.Instance.ShowCommonDialog(title, StringDefine.User.DIALOG_MESSAGE_NG_WORD, layer: layer);
        return !repository.IsError();
    }
}
