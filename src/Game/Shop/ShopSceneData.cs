namespace Game;

/// <summary>Opens the shop on a tab.</summary>
public sealed record ShopSceneData(ShopPanelType ShopPanelType);
