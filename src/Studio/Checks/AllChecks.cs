using Studio.Build;

namespace Studio.Checks;

/// <summary>Runs all checks.</summary>
static class AllChecks
{
    public static void Run(Workspace workspace)
    {
        var context = new CheckContext(workspace);
        foreach (var fault in context.Master.Validate().Faults) context.Report(fault.Row, fault.Message);
        var checks = typeof(ICheck).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(ICheck)));
        Parallel.ForEach(checks, check => ((ICheck)Activator.CreateInstance(check)!).Run(context));
    }
}
