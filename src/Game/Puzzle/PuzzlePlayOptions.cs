namespace Puzzles;

/// <summary>Help for whoever tries out a running play.</summary>
public sealed class PuzzlePlayOptions(PuzzleModel model)
{
    const string Category = "このプレイ";

    [DebugRow("じかん", Category = Category, Step = 10)]
    public float Time { get => MathF.Ceiling(model.GameTime); set => model.AddTime(value - MathF.Ceiling(model.GameTime)); }

    [DebugRow("スキルを ためる", Category = Category, Order = 1)]
    public void FillSkill() => model.FillSkillGauge();
}
