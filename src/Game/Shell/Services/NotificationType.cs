namespace Game;

/// <summary>What a player who is away is told.</summary>
public enum NotificationType
{
    RecoveryStamina,
    CookingAllComplete,
}
