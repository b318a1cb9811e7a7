/*
 * Shows one address and, when its card is tapped, runs the action that came with it.
 */
namespace Gallery;

/// <summary>An address that a tap asks.</summary>
public sealed class AddressRow : ListRow
{
    [Wired] Button card = null!;
    [Wired] Text labelText = null!;
    [Wired] Text urlText = null!;

    Action ask = static () => { };

    public void Show(ServerAddress address, bool isChosen, Action ask)
    {
        this.ask = ask;
        (labelText.Value, urlText.Value) = (address.Label, address.Url);
        card.Sprite = Resources.Get<Sprite>(isChosen ? "ui/cardGold" : "ui/card");
    }

    /// <summary>
    /// The listener is added once and reads the field at each tap, so a row filled anew runs its
    /// newest action.
    /// </summary>
    protected override void OnCreate() => card.Clicked.Add(() => ask());
}
