namespace Engine.Tests;

/// <summary>A loop without a scene, turned by hand.</summary>
public abstract class LoopTest : IDisposable
{
    readonly Loop loop = new(new TestMachine(), typeof(LoopTest).Assembly);

    private protected Loop Loop => loop;

    public virtual void Dispose() => loop.Dispose();

    /// <summary>Frames of a tenth of a second.</summary>
    protected void Run(float seconds)
    {
        for (var i = 0; i < MathF.Round(seconds * 10); i++) loop.Frame(0.1f);
    }
}
