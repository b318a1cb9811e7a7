namespace Game;

/// <summary>A tab of the exchange.</summary>
public abstract class ExchangeListPresenterBase : Component
{
    /// <summary>What the player reads until every stage is cleared; null: the tab is always open.</summary>
    public virtual string? LockedText => null;

    /// <summary>What the player reads when there is nothing to exchange.</summary>
    public abstract string EmptyText { get; }

    /// <summary>Fetches the list anew and shows it; false when there is none.</summary>
    public abstract Task<bool> DisplayUpdate();
}
