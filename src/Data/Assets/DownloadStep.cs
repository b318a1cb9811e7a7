namespace Data;

/// <summary>The stages in which the game downloads its files.</summary>
public enum DownloadStep
{
    None = 0,
    Master = 10,
    TutorialBattle = 100,
    MinTutorial = 200,
}
