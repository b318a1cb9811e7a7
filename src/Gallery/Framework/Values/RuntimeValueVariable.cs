namespace Gallery;

/// <summary>A value of its own, or one that <see cref="RuntimeValue"/> holds.</summary>
public class RuntimeValueVariable<T>(T? variable = default)
{
    T? variable = variable;

    /// <summary>Where the value is held; unknown: here.</summary>
    public int RuntimeValueKey { get; set; }
    public bool IsRuntimeValue => RuntimeValueKey != RuntimeValue.Keys.Unknown;

    public T? Value
    {
        get => IsRuntimeValue ? RuntimeValue.Get<T>(RuntimeValueKey) : variable;
        set
        {
            if (IsRuntimeValue) RuntimeValue.Set(RuntimeValueKey, value);
            else variable = value;
        }
    }

    /// <summary>The declared values that fit.</summary>
    public virtual int[] EnableRuntimeValueKeys => RuntimeValueSetting.GetTypeKeys();
}
