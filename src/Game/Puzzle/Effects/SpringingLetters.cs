namespace Puzzles;

/// <summary>Letters that spring up one after the other, each with a flash behind it.</summary>
public sealed class SpringingLetters : Component
{
    const float Up = 0.1f;

    [Wired] Image[] letters = [];
    [Wired] Image[] flashes = [];
    [Setting] public float Stagger { get; set; } = 0.06f;

    /// <summary>How large a letter becomes before it settles.</summary>
    [Setting] public float Overshoot { get; set; } = 1.5f;

    public void Hide()
    {
        foreach (var letter in letters) letter.Node.Scale = default;
        foreach (var flash in flashes) flash.Node.Alpha = 0;
    }

    public void Run()
    {
        Hide();
        for (int i = 0; i < letters.Length; i++)
        {
            var (letter, flash) = (letters[i], flashes[i]);
            Sequence.On(this)
                .Wait(i * Stagger)
                .Do(() => (flash.Node.Alpha, flash.Node.Scale) = (0.9f, new(0.5f)))
                .Then(letter.ScaleTo(Overshoot, Up)).With(flash.ScaleTo(1.5f, 0.4f)).With(flash.Node.FadeTo(0, 0.4f, Ease.InSine))
                .At(i * Stagger + Up, letter.ScaleTo(1, 0.16f, Ease.OutBack));
        }
    }
}
