using Apis.Home;
using App;
using Option;

namespace Homes;

/// <summary>The menu of the home screen. It asks its opener for whatever goes beyond a dialog.</summary>
public sealed class MenuDialog : DialogBase
{
    [Wired] MenuDialogButton[] buttons = null!;
    [Wired] CustomButton closeButton = null!;

    readonly Subject<MenuBadgeData> onUpdateBadgeSubject = new();

    public Action<SceneChangeData>? ChangeSceneEvent { get; set; }
    public Action? WindowChangeEvent { get; set; }
    public Action? HideUiEvent { get; set; }
    public Action? InformationEvent { get; set; }

    public Observable<MenuBadgeData> OnUpdateBadge => onUpdateBadgeSubject;

    public MenuBadgeData Badge { get; private set; }

    static DialogManager Dialogs => DialogManager.Instance;

    public static MenuDialog Provide() => Dialogs.Provide<MenuDialog>("Home/Prefabs/Dialog/MenuDialog");

    /// <summary>Marks the entries behind which something new waits. What cannot be opened yet stays unmarked: nobody could clear it.</summary>
    public void CreateButton(HomeData homeData)
    {
        Badge = new(HasPresent: false, HasStarReward: false, homeData.HasNewFriendRequest > 0 && Scenes.Exists(SceneName.FRIEND));
        foreach (var button in buttons) button.SetEnableBadge(button.MenuType == MenuType.Friend && Badge.HasNewFriendRequest);
        onUpdateBadgeSubject.OnNext(Badge);
    }

    protected override void OnCreate()
    {
        closeButton.OnClick(Dialogs.HideDialog);
        foreach (var button in buttons)
        {
            button.SetButtonCallback(() => Open(button.MenuType));
            button.SetReady(IsReady(button.MenuType));
        }
    }

    void Open(MenuType type)
    {
        switch (type)
        {
            case MenuType.Present or MenuType.Food or MenuType.Star:
                CommonDialogHelper.Preparing(() => Dialogs.ShowDialog<MenuDialog>());
                break;
            case MenuType.Information:
                InformationEvent?.Invoke();
                break;
            case MenuType.Option:
                OptionDialog.Provide(name => ChangeSceneEvent?.Invoke(new(0, name)));
                Dialogs.ShowDialog<OptionDialog>();
                break;
            case MenuType.WindowChange:
                Dialogs.HideDialog();
                WindowChangeEvent?.Invoke();
                break;
            case MenuType.HideUi:
                Dialogs.HideDialog();
                HideUiEvent?.Invoke();
                break;
            default:
                Dialogs.HideDialog();
                if (SceneOf(type) is { } scene) ChangeSceneEvent?.Invoke(new(0, scene));
                break;
        }
    }

    static bool IsReady(MenuType type) =>
        type is not (MenuType.Present or MenuType.Food or MenuType.Star) && (SceneOf(type) is not { } scene || Scenes.Exists(scene));

    static string? SceneOf(MenuType type) => type switch
    {
        MenuType.Shop => SceneName.SHOP,
        MenuType.Friend => SceneName.FRIEND,
        MenuType.Story => SceneName.TALK_LIST,
        MenuType.Costume => SceneName.COSTUME_CHANGE,
        MenuType.Exchange => SceneName.EXCHANGE,
        MenuType.Connect => SceneName.FAN_CLUB,
        MenuType.Profile => SceneName.PROFILE,
        _ => null,
    };
}
