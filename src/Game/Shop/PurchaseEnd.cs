namespace Game;

/// <summary>How the purchase of a pack has ended.</summary>
public enum PurchaseEnd
{
    Bought,

    /// <summary>The player has given it up, or the store or the receipt has failed.</summary>
    Failed,

    /// <summary>The server does not sell the pack any more: what is on show is out of date.</summary>
    Refused,
}
