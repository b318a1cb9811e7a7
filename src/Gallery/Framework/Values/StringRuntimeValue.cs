namespace Gallery;

public sealed class StringRuntimeValue(string variable = "") : RuntimeValueVariable<string>(variable)
{
    public override int[] EnableRuntimeValueKeys => RuntimeValueSetting.GetTypeKeys(RuntimeValueSetting.ValueType.String);
}
