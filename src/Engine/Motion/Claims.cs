using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Who writes to which property: where two tweens meet, the newer owns it for good.</summary>
sealed class Claims
{
    readonly Dictionary<(object Target, Type Property), PropertyTween> owners = [];

    public void Take(object target, Type property, PropertyTween tween)
    {
        ref var first = ref CollectionsMarshal.GetValueRefOrAddDefault(owners, (target, property), out _);
        for (var other = first; other is not null; other = other.Next)
        {
            if (other.Age < tween.Age) other.Axes &= ~tween.Axes;
            else tween.Axes &= ~other.Axes;
        }
        tween.Next = first;
        first = tween;
    }

    /// <summary>Where the shake of a property comes to rest; null when none is under way.</summary>
    public Vector4? HomeOf(object target, Type property)
    {
        for (var tween = owners.GetValueOrDefault((target, property)); tween is not null; tween = tween.Next)
            if (tween.Axes != Axes.None && tween.Home is { } home) return home;
        return null;
    }

    public void GiveBack(object target, Type property, PropertyTween tween)
    {
        ref var place = ref CollectionsMarshal.GetValueRefOrNullRef(owners, (target, property));
        if (Unsafe.IsNullRef(ref place)) return;
        if (place == tween) place = tween.Next!;
        for (var other = place; other is not null; other = other.Next)
            if (other.Next == tween) other.Next = tween.Next;
        tween.Next = null;
        if (place is null) owners.Remove((target, property));
    }
}
