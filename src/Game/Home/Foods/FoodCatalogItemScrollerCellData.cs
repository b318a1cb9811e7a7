namespace Game;

/// <param name="Quantity">None while the player has never held the food.</param>
public sealed record FoodCatalogItemScrollerCellData(FoodMaster FoodMaster, int? Quantity);
