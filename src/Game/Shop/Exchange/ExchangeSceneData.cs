namespace Game;

/// <summary>Opens the exchange on a tab; on that of events straight at the offers of one.</summary>
public sealed record ExchangeSceneData(ExchangeTabType ExchangeTabType, int EventId = 0);
