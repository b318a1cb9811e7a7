namespace Engine;

/// <summary>A process-wide object: made at first use, forgotten when a new loop begins.</summary>
public sealed class PerLoop<T> where T : class
{
    readonly Func<T> make;
    Loop? loop;
    T? value;

    public PerLoop(Func<T> make)
    {
        this.make = make;
        Loop.Began += () => (loop, value) = (null, null);
    }

    public T Value
    {
        get
        {
            if (loop != Loop.Current || value is null)
                (loop, value) = (Loop.Current, make());
            return value;
        }
        set => (loop, this.value) = (Loop.Current, value);
    }

    /// <summary>The object if it has been made in this loop.</summary>
    public T? OrNull => loop == Loop.Current ? value : null;
}
