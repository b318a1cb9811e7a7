namespace Server.Hosting;

/// <summary>Marks a handler whose work is done anew when the same request comes again.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RunsAgainAttribute : Attribute;
