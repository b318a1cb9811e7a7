namespace Game;

/// <summary>What the exchange shows: a tab, whose value is its place, or the offers behind an entry of one.</summary>
public enum ExchangeTabType
{
    Token,
    Costume,
    Event,
    Item,
}
