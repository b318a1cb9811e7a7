namespace Game;

/// <summary>The lists and buttons of the viewer: choices go out as streams.</summary>
public sealed class ModelCheckView : Component
{
    [Wired] CustomButton titleButton = null!;
    [Wired] CustomButton inversionButton = null!;
    [Wired] DropDown characterDropdown = null!;
    [Wired] DropDown skinDropdown = null!;
    [Wired] DropDown skeletonTypeDropdown = null!;
    [Wired] DropDown animationDropdown = null!;
    [Wired] Node choices = null!;
    [Wired] Node missingText = null!;

    public Observable<Unit> OnClickTitle => field ??= titleButton.Taps();
    public Observable<Unit> OnClickInversion => field ??= inversionButton.Taps();
    public Observable<int> OnSelectCharacter => Chosen(characterDropdown);
    public Observable<int> OnSelectSkin => Chosen(skinDropdown);
    public Observable<int> OnSelectSkeletonType => Chosen(skeletonTypeDropdown);
    public Observable<string> OnSelectAnimationName => Chosen(animationDropdown).Select(index => animationDropdown.Options[index]);

    public void CreateCharacters(IEnumerable<string> names) => Create(characterDropdown, names, 0);

    /// <param name="worn">The costume that is shown; -1 when it is none of them.</param>
    public void CreateSkins(IEnumerable<string> names, int worn) => Create(skinDropdown, names, worn);

    public void CreateTypes(IEnumerable<string> types) => Create(skeletonTypeDropdown, types, 0);

    public void CreateAnimationNames(IEnumerable<string> names) => Create(animationDropdown, names, 0);

    /// <summary>Before the first login there is nothing to show.</summary>
    public void ShowMissing()
    {
        choices.Visible = inversionButton.Node.Visible = false;
        missingText.Visible = true;
    }

    static Observable<int> Chosen(DropDown list) => list.Changed.Where(static index => index >= 0);

    static void Create(DropDown list, IEnumerable<string> options, int value)
    {
        list.Options = [.. options];
        list.Value = value;
    }
}
