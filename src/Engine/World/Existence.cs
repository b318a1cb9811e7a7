using System.Diagnostics.CodeAnalysis;

namespace Engine;

public static class Existence
{
    /// <summary>False for null and for what has been destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this IHasNode? x) => x?.Node is { IsDestroyed: false };

    public static T? OrNull<T>(this T? x) where T : class, IHasNode => x.Exists() ? x : null;
}
