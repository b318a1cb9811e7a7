namespace Engine;

/// <summary>What makes a figure look another way at once, whatever its limbs do.</summary>
/// <param name="AxisX">With the other one: how it is scaled, turned and mirrored.</param>
readonly record struct FigureLook(FigureData? Data, Vector2 AxisX, Vector2 AxisY, float Scale, Effect Effect);
