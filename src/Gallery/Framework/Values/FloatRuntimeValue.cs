namespace Gallery;

public sealed class FloatRuntimeValue(float variable = 0) : RuntimeValueVariable<float>(variable)
{
    public override int[] EnableRuntimeValueKeys => RuntimeValueSetting.GetTypeKeys(RuntimeValueSetting.ValueType.Int, RuntimeValueSetting.ValueType.Float);
}
