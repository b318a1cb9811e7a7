namespace Game;

/// <summary>The menu of the home screen.</summary>
public sealed class MenuDialog : DialogBase
{
    [Wired] MenuDialogButton[] buttons = null!;

    Func<MenuDialog, MenuType, Task> open = null!;

    /// <param name="open">Does what neither a scene nor a dialog stands for.</param>
    public static Task Ask(MenuBadgeData badge, Func<MenuDialog, MenuType, Task> open) =>
        DialogManager.Instance.ShowDialog<MenuDialog>("Home/Prefabs/Dialog/MenuDialog", dialog =>
        {
            dialog.open = open;
            foreach (var button in dialog.buttons) button.SetEnableBadge(badge.Has(button.MenuType));
        });

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var button in buttons) button.SetButtonCallback(() => Open(button));
    }

    /// <summary>Scenes and dialogs take the menu's place.</summary>
    Task Open(MenuDialogButton button)
    {
        if (button is { Scene: null, Dialog: null }) return open(this, button.MenuType);
        Hide();
        return button.Scene is { } scene ? SceneCustomBase.Go(scene) : DialogManager.Instance.ShowDialog<DialogBase>(button.Dialog!);
    }
}
