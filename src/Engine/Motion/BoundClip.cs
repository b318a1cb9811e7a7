/*
 * Resolves the node and method names of a clip when an animator first plays it, so that playing
 * does no lookups. The constructor fills the tracks and events and collects what it could not find
 * in Errors, which the animator logs; the rest of the clip still plays. In each advance ClipRun
 * shows the tracks first and then calls the events, so a called method sees the nodes as they
 * stand at that moment.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A clip with the nodes and methods that it names, found once for each animator.</summary>
sealed class BoundClip
{
    /// <summary>
    /// Shared by all animators. A failed search is kept as null, so it is not repeated for the same
    /// type and name.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Methods = new();

    readonly List<BoundTrack> tracks = [];
    readonly List<(float At, Action Call)> events = [];

    public BoundClip(Animator animator, Clip clip)
    {
        foreach (var track in clip.Tracks)
        {
            // BoundTrack reads its first key without a check, so an empty track must not get
            // there.
            if (track.Keys.Length == 0) continue;
            if (Find(animator, track.Node) is { } node) tracks.Add(new(track, node));
            else Errors.Add($"clip {clip.Name}: there is no node \"{track.Node}\" inside the animator.");
        }
        foreach (var (at, name) in clip.Events)
        {
            if (FindCall(animator, name) is { } call) events.Add((at, call));
            else Errors.Add($"clip {clip.Name}: neither the animator's node nor one above has a method {name}().");
        }
    }

    public List<string> Errors { get; } = [];

    public void Show(float time)
    {
        foreach (var track in tracks) track.Show(time);
    }

    /// <summary>Calls what lies after one time and up to another.</summary>
    /// <returns>False when a call has ended the run.</returns>
    public bool Call(double after, double upTo, ClipRun run)
    {
        foreach (var (at, call) in events)
        {
            // The start is excluded and the end included: ClipRun passes the old end as the next
            // start, so an event at 0.5 is called once. A run begins at negative infinity, so an
            // event at 0 counts too.
            if (at <= after || at > upTo) continue;
            call();
            if (!run.IsRunning) return false;
        }
        return true;
    }

    static Node? Find(Animator animator, string name) =>
        name == "" || name == animator.Node.Name ? animator.Node : animator.Find(name);

    static Action? FindCall(Animator animator, string name)
    {
        // The nearest node wins, and on one node the first component that has the method.
        for (var node = animator.Node; node is not null; node = node.Parent)
            foreach (var component in node.Components)
                if (Methods.GetOrAdd((component.GetType(), name), FindMethod) is { } method)
                    return method.CreateDelegate<Action>(component);
        return null;
    }

    static MethodInfo? FindMethod((Type Type, string Name) key)
    {
        // Climbs class by class with DeclaredOnly, because reflection on a derived type leaves out
        // the private methods of its bases. Component's own methods are out of reach.
        for (var type = key.Type; type is not null && type != typeof(Component); type = type.BaseType)
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            if (type.GetMethod(key.Name, Own, []) is { } method && method.ReturnType == typeof(void)) return method;
        }
        return null;
    }
}
