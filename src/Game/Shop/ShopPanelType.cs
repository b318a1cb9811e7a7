namespace Game;

/// <summary>A tab of the shop; the value is its place.</summary>
public enum ShopPanelType
{
    Item,
    Stone,
    Special,
}
