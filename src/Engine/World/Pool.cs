/*
 * Hands out the copy returned last, made visible again, and copies the template only when no
 * living one is free.
 */
namespace Engine;

/// <summary>Copies of one template that are used again.</summary>
public sealed class Pool<T>(Template<T> template, Node parent) where T : class, IHasNode
{
    readonly Stack<T> free = new();

    public T Rent()
    {
        while (free.TryPop(out var old))
        {
            if (!old.Exists()) continue;
            old.Node.Visible = true;
            return old;
        }
        return template.Copy(parent);
    }

    /// <summary>
    /// Only stores it: the copy stays as visible as the caller left it.
    /// </summary>
    public void Return(T copy) => free.Push(copy);
}
