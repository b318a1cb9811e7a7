namespace Game;

/// <summary>The screen's state, as values that others can watch.</summary>
public sealed class TemplateModel
{
    readonly ReactiveProperty<Color> currentColor = new(Color.White);
    int count;

    public ReadOnlyReactiveProperty<Color> CurrentColor => currentColor;

    public void AddCount() => currentColor.Value = ++count % 2 == 1 ? Color.Black : Color.White;
}
