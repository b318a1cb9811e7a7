namespace Game;

public static class PurchaseEndExtensions
{
    /// <summary>How the server has answered a purchase. After an error that leads the player elsewhere nothing is left to do.</summary>
    public static PurchaseEnd ToPurchaseEnd(this ErrorInfo? error) => error switch
    {
        null => PurchaseEnd.Bought,
        { ErrorTransitionId: 0 } => PurchaseEnd.Refused,
        _ => PurchaseEnd.Failed,
    };
}
