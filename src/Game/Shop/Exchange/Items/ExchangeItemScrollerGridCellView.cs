namespace Game;

/// <summary>Two offers side by side.</summary>
public sealed class ExchangeItemScrollerGridCellView : ChoiceRow<ExchangeItemScrollerCellView, ExchangeInfo>;
