namespace Gallery;

/// <summary>Three typed variables. Bound, they change what the sentence shows; on their own, nobody else sees them.</summary>
public sealed class ValuesPanel : Component
{
    static readonly string[] Dishes = ["カレー", "うどん", "おでん", "プリン"];

    readonly StringRuntimeValue dish = new(Dishes[0]);
    readonly IntRuntimeValue guests = new(2);
    readonly FloatRuntimeValue heat = new(1.5f);

    [Wired] Stepper[] steppers = null!;
    [Wired] CustomToggle bindToggle = null!;

    protected override void OnCreate()
    {
        Offer(steppers[0], way => dish.Value = Dishes[ListItemGrid.Wrap(Array.IndexOf(Dishes, dish.Value) + way, Dishes.Length)]);
        Offer(steppers[1], way => guests.Value = Math.Clamp(guests.Value + way, 1, 9));
        Offer(steppers[2], way => heat.Value = Math.Clamp(heat.Value + way * 0.5f, 0.5f, 5));
        RuntimeValue.Set(RuntimeValueSetting.Convert("dish"), dish.Value);
        RuntimeValue.Set(RuntimeValueSetting.Convert("guests"), guests.Value);
        RuntimeValue.Set(RuntimeValueSetting.Convert("heat"), heat.Value);
        bindToggle.Initialize(Bind, isActive: true);
    }

    void Offer(Stepper stepper, Action<int> change) => stepper.OnStep(way =>
    {
        change(way);
        Show();
    });

    void Bind(bool isBound)
    {
        dish.RuntimeValueKey = KeyOf("dish");
        guests.RuntimeValueKey = KeyOf("guests");
        heat.RuntimeValueKey = KeyOf("heat");
        Show();

        int KeyOf(string name) => isBound ? RuntimeValueSetting.Convert(name) : RuntimeValue.Keys.Unknown;
    }

    void Show()
    {
        steppers[0].Show(dish.Value!);
        steppers[1].Show($"{guests.Value}");
        steppers[2].Show($"{heat.Value:0.0}");
    }
}
