namespace Server.Hosting;

/// <summary>
/// Marks what nobody can do before the tutorial has ended: its steps begin anew with each start, and put back what was spent, but not
/// what it has brought.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class AfterTutorialAttribute : Attribute;
