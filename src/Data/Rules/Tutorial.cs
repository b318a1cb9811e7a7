namespace Data;

/// <summary>The course that leads a new player into the game.</summary>
public static class Tutorial
{
    /// <summary>Its steps. After the last the player is on his own.</summary>
    public static class Step
    {
        public const int TUTORIAL_RESTAURANT_INTRODUCTION_A = 0;
        public const int TUTORIAL_RESTAURANT_ORDER_A = 10;
        public const int TUTORIAL_PUZZLE_A = 20;
        public const int TUTORIAL_RESTAURANT_ORDER_B = 30;
        public const int TUTORIAL_RESTAURANT_SPECIAL_ORDER_A = 40;
        public const int TUTORIAL_PUZZLE_B = 50;
        public const int TUTORIAL_RESTAURANT_SPECIAL_ORDER_B = 60;
        public const int TUTORIAL_RESTAURANT_EXTEND = 70;
        public const int TUTORIAL_RESTAURANT_INTRODUCTION_B = 80;
        public const int TUTORIAL_RESTAURANT_END = 90;
        public const int UserName = 100;
        public const int BirthMonth = 110;
        public const int TUTORIAL_END = RulesDefine.TutorialEndStep;
    }

    /// <summary>What the commands of a step are called.</summary>
    public static class Command
    {
        public const string TAP = "Tap";
        public const string UI_EMPHASIZE = "UiEmphasize";
        public const string STORY = "Story";
        public const string EXPLAIN = "Explain";
        public const string USER_NAME_EDIT = "UserNameEdit";
        public const string USER_AGE_EDIT = "UserAgeEdit";
    }

    /// <summary>Reads where new players begin.</summary>
    /// <exception cref="FormatException">There is no such step.</exception>
    public static int ReadStep(string text) =>
        int.TryParse(text, out var step) && (step == Step.TUTORIAL_END || step is >= 0 and <= Step.BirthMonth && step % 10 == 0)
            ? step
            : throw new FormatException($"{text} is no step of the tutorial: they are 0, 10, 20 … {Step.BirthMonth} and, for its end, {Step.TUTORIAL_END}.");

    /// <summary>Both are played straight from the start of the program, too.</summary>
    public static bool IsPuzzle(int step) => step is Step.TUTORIAL_PUZZLE_A or Step.TUTORIAL_PUZZLE_B;

    /// <summary>The stage to play at a step, or next after it.</summary>
    public static int StageOf(int step) => step switch
    {
        <= Step.TUTORIAL_PUZZLE_A => 10200001,
        <= Step.TUTORIAL_PUZZLE_B => 10200002,
        _ => 10200003,
    };
}
