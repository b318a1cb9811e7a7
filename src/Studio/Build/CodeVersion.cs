using System.Reflection;

namespace Studio.Build;

/// <summary>Changes whenever the code of a group of generators does; the project file names their sources.</summary>
static class CodeVersion
{
    public static string Of(string group) => typeof(CodeVersion).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(attribute => attribute.Key == group).Value!;
}
