/*
 * Checks the store of runtime values, its conversions and change events, and the components and
 * variables that follow it. The constructor declares the ids 10 to 12 with names and types, which
 * text replacement and binding look up. Tests of the bare store use ids below 10, which need no
 * declaration.
 */
using Engine;
using Gallery;

public sealed class RuntimeValueTests : IDisposable
{
    readonly Driver driver = new(new TestMachine(), typeof(RuntimeValue).Assembly);

    public RuntimeValueTests() => RuntimeValueSetting.Instance = new()
    {
        Values =
        [
            new() { Id = 10, Name = "Score" },
            new() { Id = 11, Name = "Speed", Type = RuntimeValueSetting.ValueType.Float },
            new() { Id = 12, Name = "Name", Type = RuntimeValueSetting.ValueType.String },
        ],
    };

    public void Dispose() => driver.Dispose();

    [Fact]
    public void Values_are_turned_into_what_is_asked_for()
    {
        RuntimeValue.Set(1, 2.5f);
        RuntimeValue.Set(2, "12");
        RuntimeValue.Set(3, DayOfWeek.Friday);

        // Reading converts the stored 2.5: the fraction is cut for an int, and anything but zero
        // is true for a bool.
        Assert.Equal((2, "2.5", true), (RuntimeValue.Get<int>(1), RuntimeValue.Get<string>(1), RuntimeValue.Get<bool>(1)));
        Assert.Equal((12, 12f), (RuntimeValue.Get<int>(2), RuntimeValue.Get<float>(2)));
        // A text of digits is no bool and throws, unlike the unset id 4 and the impossible type
        // Node below, which give the default.
        Assert.Throws<FormatException>(static () => RuntimeValue.Get<bool>(2));
        Assert.Equal((5, DayOfWeek.Friday), (RuntimeValue.Get<int>(3), RuntimeValue.Get<DayOfWeek>(3)));
        Assert.Equal((0, null), (RuntimeValue.Get<int>(4), RuntimeValue.Get<string>(4)));
        Assert.Null(RuntimeValue.Get<Node>(1));
    }

    [Fact]
    public void Who_follows_a_value_hears_of_changes_only()
    {
        var heard = 0;
        RuntimeValue.AddChanged(5, Hear);
        RuntimeValue.Set(5, 3);
        // Setting an equal value is no change and raises nothing, just as the second Delete finds
        // nothing to remove. The count goes 1, then 2, and stays there after RemoveChanged.
        RuntimeValue.Set(5, 3);
        Assert.Equal(1, heard);
        RuntimeValue.Delete(5);
        RuntimeValue.Delete(5);
        Assert.Equal(2, heard);
        RuntimeValue.RemoveChanged(5, Hear);
        RuntimeValue.Set(5, 4);
        Assert.Equal(2, heard);

        void Hear() => heard++;
    }

    [Fact]
    public void A_text_follows_the_values_that_it_names()
    {
        // Score is named twice and must be replaced in both places. Nobody is not declared, so its
        // mark stays as written, and the time mark belongs to the other component.
        var label = Write("[%Score]/[%Score] [%Nobody] [%time]");
        label.Node.Add<ReplaceTextRuntimeValue>();
        var time = label.Node.Add<ReplaceTextTime>();
        (time.Format, time.Value) = (ReplaceTextTime.FormatType.TotalMinute, 125);

        RuntimeValue.Set(10, 120);
        // 125 seconds are two whole minutes.
        Assert.Equal("120/120 [%Nobody] 2", label.Value);
        RuntimeValue.Delete(10);
        // A declared value without content shows as nothing, while the undeclared name remains.
        Assert.Equal("/ [%Nobody] 2", label.Value);
        // Apply sets a new pattern, and the text must now follow Speed in place of Score.
        time.Apply("[%Speed]");
        RuntimeValue.Set(11, 1.5f);
        Assert.Equal("1.5", label.Value);

        // Once removed, the component must have let go of the value: the label keeps its last
        // text.
        label.Node.Remove<ReplaceTextRuntimeValue>();
        RuntimeValue.Set(11, 2f);
        Assert.Equal("1.5", label.Value);
    }

    /// <summary>
    /// 90061 seconds are one day, one hour, one minute and one second, so 25 whole hours. The date
    /// is shown nine hours ahead of UTC, which turns 01:01:01 into 10:01:01.
    /// </summary>
    [Theory]
    [InlineData(ReplaceTextTime.FormatType.TotalSecond, "90061")]
    [InlineData(ReplaceTextTime.FormatType.TotalHour, "25")]
    [InlineData(ReplaceTextTime.FormatType.TotalDay, "1")]
    [InlineData(ReplaceTextTime.FormatType.ToString, "1970/01/02 10:01:01")]
    public void Seconds_are_shown_as_a_span_or_a_date(ReplaceTextTime.FormatType format, string shown)
    {
        var label = Write("[%time]");
        var time = label.Node.Add<ReplaceTextTime>();
        (time.Format, time.Value) = (format, 90061);
        Assert.Equal(shown, label.Value);
    }

    [Fact]
    public void A_variable_can_be_bound_to_a_value_of_its_type()
    {
        var speed = new FloatRuntimeValue(1);
        // A float variable accepts Score as well as Speed, a text variable only the text value.
        Assert.Equal([10, 11], speed.EnableRuntimeValueKeys);
        Assert.Equal([12], new StringRuntimeValue().EnableRuntimeValueKeys);

        RuntimeValue.Set(10, 7);
        speed.RuntimeValueKey = 10;
        Assert.Equal(7, speed.Value);
        speed.Value = 8;
        Assert.Equal(8, RuntimeValue.Get<int>(10));
        // Unbinding brings back the variable's own 1; the 8 written while it was bound went to the
        // store alone.
        speed.RuntimeValueKey = RuntimeValue.Keys.Unknown;
        Assert.Equal(1, speed.Value);
    }

    static Text Write(string text)
    {
        var label = new Node("label").Add<Text>();
        label.Value = text;
        return label;
    }
}
