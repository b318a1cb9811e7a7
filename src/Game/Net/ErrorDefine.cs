namespace Game;

/// <summary>The texts of errors that the client finds itself.</summary>
public static class ErrorDefine
{
    public const string ErrorDefineMessage = "通信エラーが発生しました。";
    public const string NetworkErrorTitle = "通信エラー";
    public const string NetworkRetryMessage = "通信エラーの為\nリトライしますか?";
    public const string MaintenanceDefineTitle = "メンテナンスエラー";
    public const string MaintenanceDefineMessage = "ただいまメンテナンス中です";
    public const string RetryButton = "リトライ";
    public const string ToTitleButton = "タイトルへ";
}
