namespace Game;

/// <summary>Three persons side by side.</summary>
public sealed class ExchangeCharacterScrollerGridCellView : ChoiceRow<ExchangeCharacterScrollerCellView, ExchangeGroup>;
