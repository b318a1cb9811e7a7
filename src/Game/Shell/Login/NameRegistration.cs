using static Game.StringDefine.Profile;

namespace Game;

/// <summary>Asks for a name until the server has taken one.</summary>
public static class NameRegistration
{
    const string Title = StringDefine.Tutorial.DIALOG_TITLE_NAME_INPUT;

    static readonly string[] ReadyNames = ["こむぎ", "もなか", "きなこ", "だいふく", "ぽてと", "まめた", "みかん", "わかめ", "らっかせい", "おこげ"];

    /// <summary>A new player needs a name.</summary>
    public static Task Run(INetWork owner) => Run(name => Send(owner, name));

    /// <param name="send">Hands a name to the server.</param>
    public static Task Run(Func<string, Task<INameRepository>> send) => NameInputDialog.Ask(
        Title, StringDefine.Tutorial.DIALOG_MESSAGE_NAME_INPUT, name => Register(name, send, Title, DialogType.Front),
        readyName: ReadyNames[Loop.Random.Next(ReadyNames.Length)], okText: StringDefine.Tutorial.DIALOG_OK_TEXT_NAME_INPUT, layer: DialogType.Front);

    /// <summary>A named player may keep the old name.</summary>
    public static Task Change(INetWork owner) => NameInputDialog.Ask(
        DIALOG_TITLE_NAME_INPUT, DIALOG_MESSAGE_NAME_INPUT, name => Register(name, entered => Send(owner, entered), DIALOG_TITLE_NAME_INPUT, DialogType.UiFront),
        defaultName: UserDataCache.Instance.UserData.GcUser?.Name ?? "", okText: DIALOG_OK_TEXT_NAME_INPUT, isDisplayCloseButton: true);

    static async Task<INameRepository> Send(INetWork owner, string name)
    {
        var repository = new UserNameRepository(owner);
        await repository.ApiUserName(name);
        return repository;
    }

    static async Task<bool> Register(string name, Func<string, Task<INameRepository>> send, string title, DialogType layer)
    {
        var repository = await send(name);
        if (repository.IsRefusedWord)
            await DialogManager.Instance.ShowCommonDialog(title, StringDefine.User.DIALOG_MESSAGE_NG_WORD, layer: layer);
        return !repository.IsError();
    }
}
