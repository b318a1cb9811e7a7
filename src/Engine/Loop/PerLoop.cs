namespace Engine;

/// <summary>A process-wide object: made at first use, forgotten when a new loop begins.</summary>
public sealed class PerLoop<T>(Func<T> make) where T : class
{
    Loop? loop;
    T? value;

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
