namespace Server.Hosting;

/// <summary>Marks handlers whose errors leave the player on the screen, because the way back leads through it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StayOnScreenAttribute : Attribute;
