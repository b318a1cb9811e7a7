/*
 * Writes the user id and version on the title screen and binds its four buttons to actions from
 * the caller, so where a button leads is decided outside.
 */
namespace Game;

/// <summary>The buttons and texts of the title screen.</summary>
public sealed class TitleView : Component
{
    [Wired] CustomButton tapStartButton = null!;
    [Wired] CustomButton takeOverButton = null!;
    [Wired] CustomButton contactButton = null!;
    [Wired] CustomButton optionButton = null!;
    [Wired] Text userIdText = null!;
    [Wired] Text versionText = null!;

    public void Initialize(Action onTapStart, Action onTakeOver, Action onContact, Action onOption)
    {
        var userId = UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, null);
        // A missing or empty id blanks the whole text, so the label never stands there without an
        // id.
        userIdText.Value = string.IsNullOrEmpty(userId) ? "" : string.Format(StringDefine.TITLE_USER_ID, userId);
        versionText.Value = string.Format(StringDefine.TITLE_VERSION, Platform.Device.Version);
        tapStartButton.OnClick(onTapStart);
        takeOverButton.OnClick(onTakeOver);
        contactButton.OnClick(onContact);
        optionButton.OnClick(onOption);
    }
}
