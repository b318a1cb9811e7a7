namespace Game;

/// <summary>Leads each choice to the figure, and what the figure can do back to the lists.</summary>
public sealed class ModelCheckPresenter : Component
{
    [Wired] ModelCheckView view = null!;
    [Wired] CharacterPresenter characterPresenter = null!;

    public void Initialize()
    {
        view.OnClickTitle.Subscribe(static _ => SceneCustomBase.Go(SceneName.TITLE).Forget()).AddTo(this);
        if (DatabaseManager.Instance.IsLoaded) Bind(new());
        else view.ShowMissing();
    }

    void Bind(ModelCheckModel model)
    {
        view.CreateCharacters(model.CharacterMasters.Select(static character => character.Name!));
        view.OnSelectCharacter.Subscribe(model.SelectCharacter).AddTo(this);
        view.OnSelectSkin.Subscribe(model.SelectSkin).AddTo(this);
        view.OnSelectSkeletonType.Subscribe(model.SelectType).AddTo(this);
        view.OnSelectAnimationName.Subscribe(characterPresenter.SetAnimation).AddTo(this);
        view.OnClickInversion.Subscribe(_ => characterPresenter.SetInversion()).AddTo(this);

        model.SkinMasters.Subscribe(skins => view.CreateSkins(skins.Select(static skin => skin.Name!), IndexOfWorn(model))).AddTo(this);
        model.CanSelectTypes.Subscribe(types => view.CreateTypes(types.Select(static type => type.ToString()))).AddTo(this);
        characterPresenter.SkeletonAnimationNames.Subscribe(view.CreateAnimationNames).AddTo(this);
        model.Choice.WhereNotNull().Subscribe(choice => characterPresenter.SetSkeletonData(choice).Forget()).AddTo(this);
        model.SelectCharacter(0);
    }

    static int IndexOfWorn(ModelCheckModel model) =>
        model.SkinMasters.CurrentValue.ToList().FindIndex(skin => skin.CostumeId == model.Choice.CurrentValue?.SkinId);
}
