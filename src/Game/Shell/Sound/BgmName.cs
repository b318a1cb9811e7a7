namespace Game;

/// <summary>The keys of the music.</summary>
public static class BgmName
{
    public const string ORMELA_BESIDE_THE_QUIET_HARBOR = "Ormela (Beside The Quiet Harbor_ogg";
    public const string DOREK_AND_MAVI = "Dorek And Mavi_ogg";
    public const string NINKAS_BLUES = "Ninka's Blues_ogg";
    public const string BGM_10000001 = "bgm_10000001_ogg";
    public const string BGM_10100001 = "bgm_10100001_ogg";
    public const string BGM_10100002 = "bgm_10100002_ogg";
    public const string BGM_10200001 = "bgm_10200001_ogg";
    public const string BGM_10200002 = "bgm_10200002_ogg";
    public const string BGM_PUZZLE_FEVER_10000003 = "bgm_10000003_ogg";
}
