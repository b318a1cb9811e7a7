namespace Game;

/// <summary>Lets the player change name and partner, and copy the id for friends.</summary>
public sealed class ProfilePresenter : Component
{
    [Wired] ProfileView profileView = null!;
    [Wired] CustomButton characterChangeButton = null!;
    [Wired] CustomButton nameChangeButton = null!;
    [Wired] CustomButton userIdCopyButton = null!;

    public void Initialize()
    {
        profileView.Initialize();
        characterChangeButton.OnClick(ChangeCharacter);
        nameChangeButton.OnClick(ChangeName);
        userIdCopyButton.OnClick(() => CommonDialogHelper.Copy(profileView.UserId));
    }

    async Task ChangeCharacter()
    {
        await CharacterSelectDialog.Ask();
        profileView.ShowCharacter();
    }

    async Task ChangeName()
    {
        await NameRegistration.Change(this);
        profileView.ShowName();
    }
}
