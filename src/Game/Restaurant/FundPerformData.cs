namespace Game;

/// <summary>A guest has paid: where, how much, and what the restaurant holds now.</summary>
/// <param name="WorldPosition">In the world of the standard camera, which canvases share.</param>
/// <param name="Progress">The fund over the goal of the special order.</param>
public readonly record struct FundPerformData(Vector2 WorldPosition, int Fund, int UpdateFund, float Progress)
{
    public const float CanvasUnits = 100;

    public Vector2 GetScreenPosition() => WorldPosition * CanvasUnits;
}
