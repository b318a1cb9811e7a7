namespace Game;

/// <summary>Tokens offered for the medals of a country, and how many of them the player wants.</summary>
public sealed class ExchangeTokenInfo(ExchangeTokenMaster master, int fund)
{
    const int LIMIT_INPUT_VALUE = 99;

    public ExchangeTokenMaster TokenMaster { get; } = master;

    /// <summary>The country's medals, as they were when the offer was fetched.</summary>
    public int Fund { get; } = fund;

    /// <summary>Never more than the medals pay for.</summary>
    public int InputTokenCount
    {
        get;
        set => field = Math.Min(Math.Min(value, LIMIT_INPUT_VALUE), Fund / Math.Max(1, TokenMaster.PaymentQuantity));
    }

    /// <summary>The medals that these tokens cost.</summary>
    public int Price => InputTokenCount * TokenMaster.PaymentQuantity;
}
