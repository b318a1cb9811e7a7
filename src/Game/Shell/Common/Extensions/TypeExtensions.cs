namespace Game;

public static class TypeExtensions
{
    /// <summary>The full name; empty for a generic type.</summary>
    public static string GetGenericNameWithNamespace(this Type self) => self.IsGenericType ? "" : self.FullName ?? "";
}
