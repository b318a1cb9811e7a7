namespace Data;

/// <summary>A dish of an order by its number, 1 to 3.</summary>
public readonly record struct OrderedDish(int Number, int CookingId, int Count, int RewardFund);
