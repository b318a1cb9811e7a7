/*
 * Lets the user pick a server address and shows what comes back. Read fills the list from
 * AddressTable, and a tap on a row leads to Ask, which saves the choice and either takes a canned
 * reply or sends an AddressAccess. Answer receives the outcome of each try and decides whether to
 * try again. Each way ends in Tell, which keeps the text that ReplyDialog shows later.
 */
using System.Text;

namespace Gallery;

/// <summary>Asks addresses from a list: with progress, further tries, and a way to call it off.</summary>
public sealed class ConnectionPage : Component
{
    const int MostRetries = 2;

    [Wired] ListView addressList = null!;
    [Wired] Template<AddressRow> addressRow = null!;
    [Wired] Text pathText = null!;
    [Wired] Text resultText = null!;
    [Wired] Button replyButton = null!;
    [Wired] Button readButton = null!;
    [Wired] Button restoreButton = null!;
    [Wired] ConnectLoadingController loading = null!;

    readonly AddressTable table = new();
    IReadOnlyList<ServerAddress> addresses = [];
    DebugServerSettingsHandler servers = null!;
    WebAccess? access;
    string reply = "";
    int cannedReplies;

    protected override void OnCreate()
    {
        pathText.Value = $"{Path.GetDirectoryName(AddressTable.Path)}/\n{Path.GetFileName(AddressTable.Path)}";
        // The field is read at the click, so this reaches the newest access, and does nothing
        // before the first one.
        loading.Cancelled.Add(() => access?.CancelRequest());
        readButton.Clicked.Add(Read);
        replyButton.Clicked.Add(() => DialogManager.Instance.GetDialog<ReplyDialog>()!.Show(reply));
        restoreButton.Clicked.Add(() => DialogManager.Instance.GetDialog<RestoreDialog>()!.Show());
    }

    protected override void OnStart()
    {
        // DialogContainer registers the dialogs in its OnCreate, and GetDialog gives null until
        // then, so the lookup waits for OnStart.
        DialogManager.Instance.GetDialog<RestoreDialog>()!.Accepted.Add(Restore);
        Read();
    }

    void Restore()
    {
        table.Restore();
        Read();
    }

    void Read()
    {
        addresses = table.Read();
        // The items keep the order of the addresses, so one index serves the list and the handler
        // alike.
        servers = new(new() { DebugItems = [.. addresses.Select(address => new ServerSettings.Item(address.Label, address.Url))] });
        addressList.Source = new Rows<AddressRow>(addressRow, addresses.Count, 60, Fill);
        Tell(addresses.Count > 0 ? "アドレスを えらんでください。" : "リストが よめません。「もどす」で なおせます。");
    }

    void Fill(AddressRow row)
    {
        var index = row.Index;
        // The choice is compared by Url, so two rows with the same Url both get the golden card.
        row.Show(addresses[index], addresses[index].Url == servers.ServerUrl, () => Ask(index));
    }

    void Ask(int index)
    {
        servers.SwitchDebugServerUrl(index);
        servers.Save();
        // The rows are filled again so that the golden card moves, while the list stays at its
        // place.
        addressList.Reload(addressList.Place);
        if (ApiSetting.IsDummy(servers.ServerUrl))
        {
            // The counter rises with each canned reply, so the next one is asked for with another
            // number.
            Tell("きめておいた こたえです。", ApiSetting.GetData(servers.ServerUrl, cannedReplies++));
            return;
        }
        try
        {
            // Only a Url that begins with "/" gets the host put before it; another is used as it
            // stands.
            var host = servers.ServerUrl.StartsWith('/') ? NetWorkManager.Instance.NetworkInfo.ResourceHost : "";
            RequestServerInfo.Instance.SetServerUrl(host + servers.ServerUrl);
            access = new AddressAccess(RequestServerInfo.Instance.ServerUrl, loading);
            access.OnResponse += Answer;
            access.SendRequest();
        }
        catch (BrisolenException failure)
        {
            Log.Error(failure.Message);
            Tell(failure.Message);
        }
    }

    void Answer(WebAccess access)
    {
        // No reply at all means that the access was called off, so it is not tried again.
        if (access.Reply is null) Tell("とりやめました。");
        else if (access.Reply.Outcome == HttpOutcome.Reply)
            Tell($"HTTP {access.Reply.Status} ・ {access.Reply.Body.Length:N0} バイト", Encoding.UTF8.GetString(access.Reply.Body));
        else if (access.RetryCount < MostRetries) access.RetryRequest();
        else Tell($"{access.RetryCount + 1}かい ためしましたが、つながりません。");
    }

    void Tell(string result, string page = "")
    {
        (resultText.Value, reply) = (result, page);
        // Without a page there is nothing for the dialog to show, as after a failure.
        replyButton.Interactable = page.Length > 0;
    }
}
