namespace Game;

/// <summary>Fixed numbers of the exchange.</summary>
public static class ExchangeDefine
{
    /// <summary>The token that medals buy and costumes cost.</summary>
    public const int EXCHANGE_BASE_TOKEN_ID = 10000001;

    /// <summary>So many tokens come for the medals that the rate names.</summary>
    public const int EXCHANGE_BASE_TOKEN_RATE = 1;

    /// <summary>So long an offer counts as new.</summary>
    public const int BADGE_DISPLAY_DAY = 7;

    public const int EXCHANGE_ITEM_GRID_CELLS_ROW = 2;
    public const int EXCHANGE_CHARACTER_GRID_CELLS_ROW = 3;
}
