namespace Data;

/// <summary>What the skeletons of the restaurant's characters can do.</summary>
public enum RestaurantModelType
{
    Idle,
    WalkFront,
    WalkBack,
    ServingFront,
    ServingBack,
    SitFront,
    SitBack,
    CookingFront,
    CookingBack,
    CarryFront,
    CarryBack,
    EatFront,
    EatBack,
}

/// <summary>What the characters of a story can do.</summary>
public enum CharaAnimation
{
    Idle,
    Impatiently,
    Dance,
    Hurry,
    Fun,
    Joy,
    Sad,
    Surprise,
    Surprise2,
    Trick,
}

/// <summary>The names by which skeletons hold their animations.</summary>
public static class ModelAnimation
{
    static readonly string[] Restaurant =
    [
        "01_idle", "02_walk_front", "03_walk_back", "04_serving_front", "05_serving_back", "06_sit_front",
        "07_sit_back", "08_cooking_front", "09_cooking_back", "10_carry_front", "11_carry_back", "12_eat_front",
        "13_eat_back",
    ];

    static readonly string[] Story =
    [
        "idle", "impatiently", "dance", "hurry", "fun", "joy", "sad", "surprise", "surprise2", "trick",
    ];

    public static string GetAnimationName(this RestaurantModelType self) => NameAt(Restaurant, (int)self);

    public static string GetAnimationName(this CharaAnimation self) => NameAt(Story, (int)self);

    public static bool IsLoopAnimation(this CharaAnimation self) =>
        self is not (CharaAnimation.Surprise or CharaAnimation.Surprise2);

    static string NameAt(string[] names, int index) => (uint)index < names.Length ? names[index] : "";
}
