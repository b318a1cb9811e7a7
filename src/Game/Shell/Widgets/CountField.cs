using System.Globalization;

namespace Game;

/// <summary>A number that the player types. It takes digits only; an empty field is 0. A tap selects it, so that the next digit begins a new one.</summary>
public sealed class CountField : TextField
{
    public int Count
    {
        get => int.TryParse(Value, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0;
        set => Value = value > 0 ? value.ToString(CultureInfo.InvariantCulture) : "";
    }

    protected override void OnCreate()
    {
        Accept = static (_, _, typed) => char.IsDigit(typed) ? (char)('0' + char.GetNumericValue(typed)) : '\0';
        EndEdit.Subscribe(_ => Count = Count).AddTo(this);
        Pointer.Clicked.Subscribe(_ => SelectAll()).AddTo(this);
        base.OnCreate();
    }
}
