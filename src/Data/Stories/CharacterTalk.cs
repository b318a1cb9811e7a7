namespace Data;

/// <summary>One line of a story: who says what, where, and how.</summary>
public sealed class CharacterTalk
{
    public enum Position
    {
        Left = 0,
        Right = 1,
        Center = 2,
    }

    public enum TalkType
    {
        Talk = 0,
        Onomatopoeia = 1,
    }

    public enum BalloonType
    {
        Say = 0,
        Think = 1,
    }

    public enum OnomatopoeiaID
    {
        None = 0,
        Anger = 1,
        Hazy = 2,
        Heart = 3,
        Sweat = 4,
        Note = 5,
        ExclamationMark = 6,
        QuestionMark = 7,
        AAUGH = 8,
        CHOMP = 9,
        HAHAHA = 10,
        HELP = 11,
        WAAH = 12,
    }

    public Position position { get; set; }
    public TalkType talkType { get; set; }
    public BalloonType balloonType { get; set; }
    public CharaAnimation animation { get; set; }
    public int characterID { get; set; }
    public OnomatopoeiaID onomatopoeiaID { get; set; }
    public string talkText { get; set; } = "";
}
