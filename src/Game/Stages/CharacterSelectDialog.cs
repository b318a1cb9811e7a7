using App;
using Networks;
using Utility;

namespace StageSelect;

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
    Action? okButtonEvent;
    Action? cancelButtonEvent;

    static DialogManager Dialogs => DialogManager.Instance;
    static int PresentCharacterId => UserDataCache.Instance.UserData.SuUserParam!.CharacterId;

    public static CharacterSelectDialog Provide() =>
        Dialogs.Provide<CharacterSelectDialog>("Home/Prefabs/Dialog/CharacterSelectDialog");

    /// <summary>Where the dialog leads after a choice, and without one.</summary>
    public void SetEvents(Action ok, Action cancel) => (okButtonEvent, cancelButtonEvent) = (ok, cancel);

    protected override void OnCreate()
    {
        AndroidBackKeyEvent = Cancel;
        cancelButton.OnClick(Cancel);
        okButton.OnClick(() => OnClickCharacterPlayerSetting().Forget());
        scrollViewController.Selected.Subscribe(SetCharacter).AddTo(this);
    }

    protected override Task Initialize()
    {
        scrollViewController.SetCharacters(UserDataCache.Instance.UserData.SuCharacter ?? [], PresentCharacterId);
        return Task.CompletedTask;
    }

    void SetCharacter(CharacterSelectData character)
    {
        characterNameText.Value = character.Character.Name ?? "";
        skillNameText.Value = character.Skill.SkillName ?? "";
        skillInformationText.Value = character.Skill.Detail ?? "";
        skillGaugeText.Value = character.Skill.WayOfIncrease ?? "";
        costumeIcon.SetIconData(character.Character.CostumeId, imageLoader);
    }

    void Cancel()
    {
        Dialogs.HideDialog();
        cancelButtonEvent?.Invoke();
    }

    async Task OnClickCharacterPlayerSetting()
    {
        if (scrollViewController.CharacterSelect is { } chosen && chosen.Character.CharacterId != PresentCharacterId)
        {
            var repository = new UserCharacterSelectRepository(this);
            await repository.ApiUserCharacterSelect(chosen.Character.CharacterId);
            if (repository.IsError())
            {
                ReopenAfter(repository);
                return;
            }
        }
        Dialogs.HideDialog();
        okButtonEvent?.Invoke();
    }
}
