namespace Game;

/// <summary>Help for whoever tries out a running play.</summary>
public sealed class PuzzlePlayOptions(PuzzlePlay play)
{
    const string Category = "このプレイ";

    public PuzzlePlay Play => play;
    public PuzzleModel Model => play.Model;

    [DebugRow("じかん", Category = Category, Step = 10)]
    public float Time { get => MathF.Ceiling(Model.GameTime); set => Model.AddTime(value - MathF.Ceiling(Model.GameTime)); }
}
