namespace Game;

/// <summary>The entries of the menu.</summary>
public enum MenuType
{
    Shop,
    Present,
    Information,
    Food,
    Star,
    Friend,
    Story,
    Album,
    Costume,
    Exchange,
    Connect,
    Profile,
    Option,
    WindowChange,
    HideUi,
}
