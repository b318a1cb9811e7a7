namespace Data;

/// <summary>The uses of a rewarded video; each has its own count a day.</summary>
public enum AdsCountType
{
    GetItemInRestaurant = 1,
    DeleteRestaurantOrder = 2,
    CompleteRestaurantCook = 3,
    RecoveryPuzzleStamina = 4,
    PuzzleContinue = 5,
}

/// <summary>The fixed prices in crystals and the videos a day.</summary>
public static class CurrencyDefine
{
    const int CookingPrice = 15;
    const int CookingSeconds = 300;

    public static int GetStaminaRecovery() => 60;

    public static int GetPuzzleContinue() => 25;

    public static int GetNormalMissionCancel() => 1;

    public static int GetAdsCountMax() => 3;

    /// <summary>The price of finishing a dish at once: for each five minutes begun.</summary>
    public static int GetCookingShorten(TimeSpan remaining) =>
        Math.Max(0, (int)MathF.Ceiling((float)remaining.TotalSeconds / CookingSeconds)) * CookingPrice;
}
