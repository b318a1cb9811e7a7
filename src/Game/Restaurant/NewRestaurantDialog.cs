namespace Game;

/// <summary>Tells that a country has its first restaurant, and shows it.</summary>
public sealed class NewRestaurantDialog : DialogBase
{
    [Wired] HousePicture housePicture = null!;
    [Wired] DialogTitle dialogTitle = null!;
    [Wired] Text messageText = null!;
    [Wired] CustomButton acceptButton = null!;

    public static Task Ask(UserRestaurant opened) =>
        DialogManager.Instance.ShowDialog<NewRestaurantDialog>("Restaurant/Prefabs/Dialog/NewRestaurantDialog", dialog => dialog.housePicture.Show(opened));

    protected override void OnCreate()
    {
        base.OnCreate();
        dialogTitle.SetTitleText(StringDefine.Restaurant.DIALOG_TITLE_OPEN_COUNTRY);
        messageText.Value = StringDefine.Restaurant.DIALOG_MESSAGE_OPEN_COUNTRY;
        acceptButton.OnClick(Hide);
    }
}
