namespace Game;

/// <summary>The pages that the game shows; all come from the servers it is connected to.</summary>
public static class UrlDefine
{
    public const string NOTICE_URL = "/notice";
    public const string HELP_URL = "/webview/help.html";
    public const string RIGHT_NOTATION_URL = "/webview/rights_notation.html";
    public const string TAKEOVER_URL = "/webview/transfer.html";
    public const string TAKEOVER_DETAIL_URL = "/webview/transfer_detail.html";
    public const string ENDLESS_HELP_URL = "/webview/endless.html";
    public const string EVENT_INFO_URL = "/webview/event/{0}.html";

    public static string USER_POLICY_URL => ResourceHost + "/webview/terms.html";
    public static string PRIVACY_POLICY_URL => ResourceHost + "/webview/privacy.html";
    public static string SUPPORT_URL => ResourceHost + "/webview/contact.html";
    public static string FUND_SETTLEMENT_URL => ResourceHost + "/webview/fund_settlement.html";
    public static string SPECIAL_COMMERCIAL_URL => ResourceHost + "/webview/special_commercial.html";
    public static string FAN_CLUB_DETAIL_URL => ResourceHost + "/webview/fan_club.html";

    public static string ConnectionHost => NetWorkManager.Instance.NetworkInfo.ConnectionHost;
    public static string ResourceHost => NetWorkManager.Instance.NetworkInfo.ResourceHost;

    /// <summary>Appended to an address, it has the page fetched anew once a minute at most.</summary>
    public static string UrlCache => "?date=" + UtilDateTime.GetChangeDateFormatCache();
}
