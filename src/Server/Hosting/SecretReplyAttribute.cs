namespace Server.Hosting;

/// <summary>Marks a handler whose reply holds a secret and is soon forgotten.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SecretReplyAttribute : Attribute;
