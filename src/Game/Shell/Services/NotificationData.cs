namespace Game;

/// <summary>A notice and when it is due, by the server's clock.</summary>
public sealed record NotificationData(string Title, string Message, DateTime FireDate);
