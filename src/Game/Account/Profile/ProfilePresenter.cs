namespace Game;

/// <summary>Lets the player change name and partner, and copy the id for friends.</summary>
public sealed class ProfilePresenter : Component, INetWork
{
    [Wired] ProfileView profileView = null!;

    Component INetWork.GetOwner => this;

    public void Initialize()
    {
        profileView.Initialize();
        profileView.HomeButtonEvent.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        profileView.CharacterChangeButtonEvent.Subscribe(_ => ChangeCharacter().Forget()).AddTo(this);
        profileView.NameChangeButtonEvent.Subscribe(_ => ChangeName().Forget()).AddTo(this);
        profileView.UserIdCopyButtonEvent.Subscribe(_ => CommonDialogHelper.Copy(profileView.UserId).Forget()).AddTo(this);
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
