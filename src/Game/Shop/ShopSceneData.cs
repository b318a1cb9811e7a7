namespace Shops;

/// <summary>Opens the shop on a tab.</summary>
public sealed record ShopSceneData(ShopPanelType ShopPanelType);
