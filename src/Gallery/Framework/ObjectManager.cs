using System.Diagnostics.CodeAnalysis;

namespace Gallery;

/// <summary>Makes nodes and takes them back. Whatever carries an <see cref="ObjectPool"/> is parked instead of destroyed.</summary>
public static class ObjectManager
{
    static readonly PerLoop<Node> Root = new(static () => new("ObjectPool"));

    /// <summary>Holds the parked copies, the longest parked first; it goes with the scene in which it was made.</summary>
    public static Node RootPoolObject
    {
        get
        {
            if (!Root.Value.Exists()) Root.Value = new("ObjectPool");
            return Root.Value;
        }
    }

    public static Node Create(string name, Node? parent = null) => new(name, parent);

    [return: NotNullIfNotNull(nameof(template))]
    public static Node? Spawn(Template<Node>? template, Node? parent = null) => Spawn(template, Vector2.Zero, parent);

    /// <param name="localPosOffset">Added to the template's own place; in a canvas the layout decides alone.</param>
    [return: NotNullIfNotNull(nameof(template))]
    public static Node? Spawn(Template<Node>? template, Vector2 localPosOffset, Node? parent = null)
    {
        if (template is null) return null;
        var copy = ParkedOf(template.Id).FirstOrDefault();
        if (copy is null) copy = template.Copy(parent);
        else
        {
            copy.SetParent(parent ?? Scenes.Active.Node);
            copy.Reset();
        }
        if (copy.Above<Canvas>() is null) copy.Position += localPosOffset;
        return copy;
    }

    public static void Destroy(Node? node)
    {
        if (!Park(node)) node?.Destroy();
    }

    public static void DestroyImmediate(Node? node)
    {
        if (!Park(node)) node?.DestroyNow();
    }

    /// <summary>Gives up what is parked of one template.</summary>
    public static void ClearPool(object templateId)
    {
        foreach (var copy in ParkedOf(templateId).ToArray()) copy.Destroy();
    }

    static IEnumerable<Node> ParkedOf(object templateId) =>
        from copy in Root.OrNull.OrNull()?.Children ?? []
        where copy.Get<ObjectPool>()?.TemplateID == templateId
        select copy;

    static bool Park(Node? node)
    {
        if (node?.Get<ObjectPool>() is null) return false;
        node.Visible = false;
        node.SetParent(RootPoolObject);
        return true;
    }
}
