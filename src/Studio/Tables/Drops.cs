namespace Studio.Tables;

/// <summary>
/// When foods begin to drop: a country has 20 foods and 100 stages, so a new one comes with every fifth. The foods that
/// every country shares drop from the start.
/// </summary>
static class Drops
{
    const int Shared = 101;
    const int StagesForAFood = 5;
    const int Size = 100_000;
    public const int StagesForALevel = 10;

    /// <summary>The foods that drop in every country.</summary>
    public static readonly int[] Common = [.. Enumerable.Range(1, 10).Select(food => Shared * Size + food)];

    public static int Block(int food) => food / Size;

    public static bool IsShared(int food) => Block(food) == Shared;

    /// <summary>The stage of its country with which a food begins to drop.</summary>
    public static int FirstStage(int food) => IsShared(food) ? 1 : (food % Size - 1) * StagesForAFood + 1;

    /// <summary>The foods of a country that have dropped up to a stage, the newest last.</summary>
    public static int[] Own(int country, int stage) =>
        [.. Enumerable.Range((100 + country) * Size + 1, 20).TakeWhile(food => FirstStage(food) <= stage)];

    /// <summary>The restaurant level at which all these foods can have been won.</summary>
    public static int Level(IEnumerable<int> foods) => foods.Max(food => (FirstStage(food) + StagesForALevel - 1) / StagesForALevel);
}
