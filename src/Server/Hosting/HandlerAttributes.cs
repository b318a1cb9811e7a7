namespace Server.Hosting;

/// <summary>Marks a handler that runs before a player is known, whatever assets the client has.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeLoginAttribute : Attribute;

/// <summary>Marks a handler whose work is done anew when the same request comes again.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RunsAgainAttribute : Attribute;

/// <summary>Marks a handler whose reply holds a secret and is soon forgotten.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SecretReplyAttribute : Attribute;

/// <summary>Marks handlers whose errors leave the player on the screen, because the way back leads through it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StayOnScreenAttribute : Attribute;
