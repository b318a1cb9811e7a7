namespace Gallery;

public sealed class IntRuntimeValue(int variable = 0) : RuntimeValueVariable<int>(variable)
{
    public override int[] EnableRuntimeValueKeys => RuntimeValueSetting.GetTypeKeys(RuntimeValueSetting.ValueType.Int);
}
