/*
 * Connects the drop-down lists and buttons of the model viewer with ModelCheckModel and
 * CharacterPresenter. A choice in a list goes to the model, whose properties refill the dependent
 * lists and have the figure loaded; the names of its animations then fill the last list. Without a
 * loaded database only a notice and the title button remain.
 */
namespace Game;

/// <summary>Leads each choice to the figure, and what the figure can do back to the lists.</summary>
public sealed class ModelCheckPresenter : Component
{
    [Wired] CharacterPresenter characterPresenter = null!;
    [Wired] CustomButton titleButton = null!;
    [Wired] CustomButton inversionButton = null!;
    [Wired] DropDown characterDropdown = null!;
    [Wired] DropDown skinDropdown = null!;
    [Wired] DropDown skeletonTypeDropdown = null!;
    [Wired] DropDown animationDropdown = null!;
    [Wired] Node choices = null!;
    [Wired] Node missingText = null!;

    public void Initialize()
    {
        // Bound before the check, so that the way back to the title works without data too.
        titleButton.OnClick(() => SceneCustomBase.Go(SceneName.TITLE));
        if (DatabaseManager.Instance.IsLoaded) Bind(new());
        else ShowMissing();
    }

    void Bind(ModelCheckModel model)
    {
        Fill(characterDropdown, model.CharacterMasters.Select(static character => character.Name!));
        OnChoose(characterDropdown, model.SelectCharacter);
        OnChoose(skinDropdown, model.SelectSkin);
        OnChoose(skeletonTypeDropdown, model.SelectType);
        // The list holds the animation names themselves, so the index leads straight to the name
        // to play.
        OnChoose(animationDropdown, index => characterPresenter.SetAnimation(animationDropdown.Options[index]));
        inversionButton.OnClick(characterPresenter.SetInversion);

        // Subscribing delivers the current value at once, here an empty list. IndexOfWorn relies
        // on SelectCharacter setting the choice before the costumes.
        model.SkinMasters.Subscribe(skins => Fill(skinDropdown, skins.Select(static skin => skin.Name!), IndexOfWorn(model))).AddTo(this);
        model.CanSelectTypes.Subscribe(types => Fill(skeletonTypeDropdown, types.Select(static type => type.ToString()))).AddTo(this);
        characterPresenter.SkeletonAnimationNames.Subscribe(names => Fill(animationDropdown, names)).AddTo(this);
        // The choice is null until the first selection, which the filter skips. Loading is not
        // awaited; SetSkeletonData itself discards outdated results.
        model.Choice.WhereNotNull().Subscribe(choice => characterPresenter.SetSkeletonData(choice).Forget()).AddTo(this);
        // Comes last, when all subscriptions stand, and needs at least one character.
        model.SelectCharacter(0);
    }

    /// <summary>-1 when the costume that is shown is none of them.</summary>
    static int IndexOfWorn(ModelCheckModel model) =>
        model.SkinMasters.CurrentValue.ToList().FindIndex(skin => skin.CostumeId == model.Choice.CurrentValue?.SkinId);

    /// <summary>Before the first login there is nothing to show.</summary>
    void ShowMissing()
    {
        choices.Visible = inversionButton.Node.Visible = false;
        missingText.Visible = true;
    }

    /// <summary>
    /// A negative index means that nothing is chosen and would fail as an index into the lists.
    /// </summary>
    void OnChoose(DropDown list, Action<int> choose) => list.Changed.Where(static index => index >= 0).Subscribe(choose).AddTo(this);

    static void Fill(DropDown list, IEnumerable<string> options, int value = 0)
    {
        // The options go first, because the value is a position among them.
        list.Options = [.. options];
        list.Value = value;
    }
}
