namespace Game;

/// <summary>What the player wants to do about an order.</summary>
public readonly record struct OrderAnswer(OrderStep Step, CookOrder? Dish = null, int StageId = 0);
