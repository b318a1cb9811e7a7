namespace Server.Hosting;

/// <summary>Marks a handler that runs before a player is known, whatever assets the client has.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BeforeLoginAttribute : Attribute;
