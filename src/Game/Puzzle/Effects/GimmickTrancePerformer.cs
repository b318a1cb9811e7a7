namespace Game;

/// <summary>A light that flickers around the board; during a fever it throws sparks.</summary>
public sealed class GimmickTrancePerformer : Component
{
    const float Dim = 0.4f;

    [Wired] Node baseObject = null!;
    [Wired] Image flare = null!;
    [Wired] Particles[] particles = null!;

    bool isRunning;

    /// <summary>The length of the whole flicker.</summary>
    [Setting] public float Seconds { get; set; } = 1.2f;
    [Setting] public int FlickerCount { get; set; } = 3;

    public async Task Run(bool isDuringComboFever)
    {
        if (isRunning) return;
        isRunning = true;
        var fadeTime = Seconds / (2 * FlickerCount);
        baseObject.Visible = true;
        flare.Node.Alpha = 0;
        Rest();
        var sequence = Sequence.On(this).Wait(0.5f);
        if (isDuringComboFever) sequence.Do(Throw);
        sequence.Then(FadeTo(1));
        for (var i = 1; i < FlickerCount; i++) sequence.Then(FadeTo(Dim)).Then(FadeTo(1));
        await Wait.For(sequence.Do(Rest).Then(FadeTo(0)).Wait(0.2f));
        baseObject.Visible = false;
        isRunning = false;

        Tween FadeTo(float alpha) => flare.Node.FadeTo(alpha, fadeTime, Ease.Linear);
    }

    protected override void OnCreate() => baseObject.Visible = false;

    void Throw()
    {
        foreach (var grains in particles) grains.Play();
    }

    void Rest()
    {
        foreach (var grains in particles) grains.Stop();
    }
}
