namespace Game;

/// <summary>What has become of the presents that were asked for.</summary>
/// <param name="Expired">Fetched too late: they are lost.</param>
/// <param name="Refused">More than the player can hold: they stay in the box.</param>
/// <param name="Taken">All others.</param>
public sealed record PresentReceipt(UserPresent[] Expired, UserPresent[] Refused, UserPresent[] Taken);
