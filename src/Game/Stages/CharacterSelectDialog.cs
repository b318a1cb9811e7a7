/*
 * Lets the player pick a character from a list and sends the choice to the server. The list
 * reports each selection through Selected, and SetCharacter shows it in the detail area. Nothing
 * is sent until OK is pressed; cancel just closes the dialog.
 */
namespace Game;

/// <summary>Chooses the partner of the puzzle.</summary>
public sealed class CharacterSelectDialog : DialogBase
{
    [Wired] Text characterNameText = null!;
    [Wired] CostumeIcon costumeIcon = null!;
    [Wired] Text skillNameText = null!;
    [Wired] Text skillInformationText = null!;
    [Wired] Text skillGaugeText = null!;
    [Wired] CustomButton okButton = null!;
    [Wired] CustomButton cancelButton = null!;
    [Wired] CharacterSelectScrollerController scrollViewController = null!;

    readonly ImageLoader imageLoader = new();

    /// <summary>
    /// Read from the user data at each use, so the comparison on OK is with the character held at
    /// that moment.
    /// </summary>
    static int PresentCharacterId => UserDataCache.Instance.UserData.SuUserParam!.CharacterId;

    public static Task Ask() => DialogManager.Instance.ShowDialog<CharacterSelectDialog>("Home/Prefabs/Dialog/CharacterSelectDialog");

    protected override void OnCreate()
    {
        base.OnCreate();
        cancelButton.OnClick(Hide);
        okButton.OnClick(OnClickCharacterPlayerSetting);
        // Subscribed before the list is filled, because SetCharacters selects a row at once and a
        // Subject does not repeat past values to late subscribers. In the other order the details
        // would stay unfilled until the first press.
        scrollViewController.Selected.Subscribe(SetCharacter).AddTo(this);
        scrollViewController.SetCharacters(UserDataCache.Instance.UserData.SuCharacter ?? [], PresentCharacterId);
    }

    void SetCharacter(CharacterSelectData character)
    {
        characterNameText.Value = character.Character.Name ?? "";
        skillNameText.Value = character.Skill.SkillName ?? "";
        skillInformationText.Value = character.Skill.Detail ?? "";
        skillGaugeText.Value = character.Skill.WayOfIncrease ?? "";
        costumeIcon.SetIconData(character.Character.CostumeId, imageLoader);
    }

    /// <summary>After a refusal the choice stands as it was.</summary>
    async Task OnClickCharacterPlayerSetting()
    {
        // A request goes out only for a choice that differs from the present character. With no
        // choice or the same one the dialog simply closes; when Send gives null it stays open.
        if (scrollViewController.CharacterSelect is { } chosen && chosen.Character.CharacterId != PresentCharacterId
            && await this.Send(new UserCharacterSelectRequest { CharacterId = chosen.Character.CharacterId }) is null) return;
        Hide();
    }
}
