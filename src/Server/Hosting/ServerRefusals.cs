using static Data.ErrorCodeDefine;

namespace Server.Hosting;

/// <summary>What only a server refuses.</summary>
static class ServerRefusals
{
    extension(Refusal)
    {
        public static Refusal Unknown() => Refusal.Restart(Common.UnknownError);

        public static Refusal OldApp() => new(Common.ApplicationVersion, Texts.OldAppTitle, Texts.OldApp, Refusal.ToSplash);

        public static Refusal OldAssets() => new(Common.AssetVersion, Texts.OldAssetsTitle, Texts.OldAssets, Refusal.ToSplash);

        public static Refusal NotLoggedIn() => new(Common.AuthError, Texts.NotLoggedInTitle, Texts.NotLoggedIn, Refusal.ToSplash);

        public static Refusal NewerStore() => new(Common.Maintenance, Texts.OldAppTitle, Texts.NewerStore, Refusal.ToSplash);

        public static Refusal StoreFailed((string Title, string Message) notice) =>
            new(Common.Maintenance, notice.Title, notice.Message, Refusal.ToSplash);
    }
}
