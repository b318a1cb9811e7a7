namespace Game;

/// <summary>The ids of the explanations that are shown once.</summary>
public static class SubTutorial
{
    public const int RESTAURANT_EXPLAIN_ID = 11301;
    public const int ENDLESS_EXPLAIN_ID = 11501;
    public const int PELLOWIND_EXPLAIN_ID = 11401;
    public const int BELTCONVEYOR_EXPLAIN_ID = 11411;
    public const int BOX_EXPLAIN_ID = 11431;
    public const int LINE_EXPLAIN_ID = 11421;
}
