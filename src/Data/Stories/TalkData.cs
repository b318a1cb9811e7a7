namespace Data;

/// <summary>The script of one story.</summary>
public sealed class TalkData
{
    public List<CharacterTalk> talks { get; set; } = [];
}
