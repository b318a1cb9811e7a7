namespace Data;

/// <summary>Fixed numbers of the rules of play.</summary>
public static class RulesDefine
{
    public const int USER_STAMINA_MAX = 5;
    public const int USER_STAMINA_RECOVER_MINUTES = 15;

    public const int DEFAULT_COUNTRY = 2;
    public const int TutorialCountry = 99;
    public const int TutorialEndStep = 9999;

    public const int TOKEN_MAX_NUM = 999999999;

    /// <summary>Presents on a page of the box.</summary>
    public const int MAX_PRESENT_NUM = 100;

    public const int ITEM_SWAP_ID = 101000001;
    public const int ITEM_HINT_ID = 101100001;
    public const int ITEM_SHUFFLE_ID = 101200001;
    public const int ITEM_PELLOWIND_ID = 101300001;

    /// <summary>What helps in a stage, in the order in which it is offered.</summary>
    public static readonly IReadOnlyList<int> Boosters = [ITEM_HINT_ID, ITEM_SHUFFLE_ID, ITEM_SWAP_ID, ITEM_PELLOWIND_ID];

    public const int ITEM_TYPE_SWAP = 100;
    public const int ITEM_TYPE_HINT = 110;
    public const int ITEM_TYPE_SHUFFLE = 120;
    public const int ITEM_TYPE_PELLOWIND = 130;

    public const int REWARD_FIRST_CLEAR = 1;
    public const int REWARD_NORMAL_CLEAR = 2;
    public const int REWARD_COMBO_FEVER_CLEAR = 3;
    public const int REWARD_OBJECT_ITEM_TYPE = 5;
}
