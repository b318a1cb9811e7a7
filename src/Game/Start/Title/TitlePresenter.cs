using Apis.Game;
using Option;

namespace App;

/// <summary>Leads from the title through terms and privacy policy to the download.</summary>
public sealed class TitlePresenter : Component
{
    [Wired] TitleView titleView = null!;

    readonly Subject<string> sceneChangeSubject = new();
    PolicyState? policies;

    public Observable<string> ChangeSceneName => sceneChangeSubject;

    static DialogManager Dialogs => DialogManager.Instance;

    public void Initialize(GameBootData gameBootData)
    {
        policies = new(gameBootData);
        if (policies.IsUserPolicyDue)
            CreatePolicyDialog<UserPolicyDialog>("UserPolicyDialog", UrlDefine.USER_POLICY_URL, OnUserPolicyAccepted);
        if (policies.IsPrivacyPolicyDue)
            CreatePolicyDialog<PrivacyPolicyDialog>("PrivacyPolicyDialog", UrlDefine.PRIVACY_POLICY_URL, OnPrivacyPolicyAccepted);
        Dialogs.AddDialog(WebViewDialog.Create());
        titleView.Initialize(OnTapStart, () => CommonDialogHelper.Preparing(), ShowSupport, ShowOptions);
    }

    /// <summary>The back key starts the game as a tap does.</summary>
    public void OnAndroidBackKey()
    {
        if (policies is not null) OnTapStart();
    }

    static void ShowSupport() => Dialogs.ShowDialog<WebViewDialog>()!.Open(StringDefine.Home.DIALOG_TITLE_SUPPORT, UrlDefine.SUPPORT_URL);

    void ShowOptions()
    {
        OptionDialog.Provide(sceneChangeSubject.OnNext);
        Dialogs.ShowDialog<OptionDialog>();
    }

    static void CreatePolicyDialog<T>(string name, string url, Action accept) where T : PolicyDialog
    {
        var dialog = Dialogs.Create(Resources.Template<T>($"Title/Prefabs/{name}")!);
        dialog.AcceptEvent = accept;
        dialog.DisplayEvent = () => Dialogs.ShowDialog<WebViewDialog>()!.Open(dialog.Title, url, onClosed: () => Dialogs.ShowDialog<T>());
        Dialogs.AddDialog(dialog);
    }

    /// <summary>What is due stays due for the whole visit, also after the player has agreed to a part of it.</summary>
    void OnTapStart()
    {
        if (policies!.IsUserPolicyDue) Dialogs.ShowDialog<UserPolicyDialog>();
        else if (policies.IsPrivacyPolicyDue) Dialogs.ShowDialog<PrivacyPolicyDialog>();
        else sceneChangeSubject.OnNext(SceneName.DOWNLOAD);
    }

    void OnUserPolicyAccepted()
    {
        policies!.AcceptUserPolicy();
        if (policies.IsPrivacyPolicyDue) Dialogs.ShowDialog<PrivacyPolicyDialog>();
        else Start();
    }

    void OnPrivacyPolicyAccepted()
    {
        policies!.AcceptPrivacyPolicy();
        Start();
    }

    void Start()
    {
        Dialogs.HideDialog();
        sceneChangeSubject.OnNext(SceneName.DOWNLOAD);
    }
}
