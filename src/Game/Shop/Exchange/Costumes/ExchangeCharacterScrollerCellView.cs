namespace Game;

/// <summary>A person for whom there are offers.</summary>
public sealed class ExchangeCharacterScrollerCellView : Component, IChoiceCell<ExchangeGroup>
{
    [Wired] CharacterIcon characterIcon = null!;
    [Wired] Node viewObject = null!;
    [Wired] CustomButton selectButton = null!;
    [Wired] Text nameText = null!;
    [Wired] Node newBadge = null!;

    ExchangeGroup? person;
    Action<ExchangeGroup> onSelect = null!;

    /// <summary>Null leaves the place empty.</summary>
    public void SetData(ExchangeGroup? person, ImageLoader imageLoader, Action<ExchangeGroup> onSelect)
    {
        (this.person, this.onSelect) = (person, onSelect);
        viewObject.Visible = person is not null;
        if (person is null) return;
        nameText.Value = person.Name;
        newBadge.Visible = person.IsNew;
        characterIcon.SetIconData(person.Id, imageLoader);
    }

    protected override void OnCreate() => selectButton.OnClick(() => onSelect(person!));
}
