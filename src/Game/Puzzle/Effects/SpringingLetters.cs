namespace Game;

/// <summary>Letters that spring up one after the other, each with a flash behind it, and go on hopping in waves.</summary>
public sealed class SpringingLetters : Component
{
    const float Up = 0.1f, Settling = 0.16f, Rest = 0.3f, Hop = 0.34f, WaveTime = 0.95f, HopHeight = 16;

    [Wired] Image[] letters = [];
    [Wired] Image[] flashes = [];
    [Setting] public float Stagger { get; set; } = 0.06f;

    /// <summary>How large a letter becomes before it settles.</summary>
    [Setting] public float Overshoot { get; set; } = 1.5f;

    /// <summary>How often the word hops while it stands.</summary>
    [Setting] public int Waves { get; set; } = 2;

    /// <summary>How long it takes until all letters stand.</summary>
    public float Seconds => (letters.Length - 1) * Stagger + Up + Settling;

    public void Hide()
    {
        foreach (var letter in letters) (letter.Node.Scale, letter.Node.Position) = (default, default);
        foreach (var flash in flashes) flash.Node.Alpha = 0;
    }

    public void Run()
    {
        Hide();
        for (var i = 0; i < letters.Length; i++)
        {
            var (letter, flash) = (letters[i], flashes[i]);
            var spring = Sequence.On(this)
                .Wait(i * Stagger)
                .Do(() => (flash.Node.Alpha, flash.Node.Scale) = (0.9f, new(0.5f)))
                .Then(letter.ScaleTo(Overshoot, Up)).With(flash.ScaleTo(1.5f, 0.4f)).With(flash.Node.FadeTo(0, 0.4f, Ease.InSine))
                .At(i * Stagger + Up, letter.ScaleTo(1, Settling, Ease.OutBack));
            for (var wave = 0; wave < Waves; wave++)
                spring.At(i * Stagger + Up + Settling + Rest + wave * WaveTime, letter.JumpTo(default, HopHeight, 1, Hop));
        }
    }
}
