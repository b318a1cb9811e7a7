using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The frame's notices that a type of component listens to.</summary>
[Flags]
enum Notices { None = 0, Start = 1, Update = 2, LateUpdate = 4, Animate = 8 }

/// <summary>Finds out once per type which notices it overrides, so that the frame calls no empty ones.</summary>
static class NoticeTable
{
    static readonly ConcurrentDictionary<Type, Notices> Known = new();

    public static Notices Of(Type type) => Known.GetOrAdd(type, static type =>
        Find(type, nameof(Component.OnStart), Notices.Start)
        | Find(type, nameof(Component.OnUpdate), Notices.Update, typeof(float))
        | Find(type, nameof(Component.OnLateUpdate), Notices.LateUpdate, typeof(float))
        | Find(type, nameof(Component.OnAnimate), Notices.Animate, typeof(float)));

    static Notices Find(Type type, string method, Notices notice, params Type[] arguments) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, arguments)!.DeclaringType == typeof(Component)
            ? Notices.None
            : notice;
}
