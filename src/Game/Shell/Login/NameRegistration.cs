using Networks;

namespace App;

/// <summary>Asks a new player for a name until the server has taken one.</summary>
sealed class NameRegistration(INetWork owner)
{
    const string Title = "ユーザー登録";

    static readonly string[] ReadyNames = ["こむぎ", "もなか", "きなこ", "だいふく", "ぽてと", "まめた", "みかん", "わかめ", "らっかせい", "おこげ"];

    public Task Run() => NameInputDialog.Ask(
        Title, StringDefine.Tutorial.DIALOG_MESSAGE_NAME_INPUT, Register,
        readyName: ReadyNames[Loop.Random.Next(ReadyNames.Length)], layer: DialogType.Front);

    async Task<bool> Register(string name)
    {
        var repository = new UserNameRepository(owner);
        await repository.ApiUserName(name);
        if (repository.IsRefusedWord)
            await DialogManager.Instance.ShowCommonDialog(Title, StringDefine.User.DIALOG_MESSAGE_NG_WORD, layer: DialogType.Front);
        return !repository.IsError();
    }
}
