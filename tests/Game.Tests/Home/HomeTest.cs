/*
 * Sets up the ground on which the home tests stand, and gives them shared helpers. The constructor
 * runs the initializer, then loads a small database, the player's data and the scripted answers,
 * all before a derived constructor or a test adds its own. Tests change Player or replace an entry
 * of Server, usually before they open a screen, then act through Press and count requests with
 * Sent.
 */
using Engine;

/// <summary>The home screen of a player with a restaurant in Japan, over a small database and without pictures.</summary>
public abstract class HomeTest : ShellTest
{
    private protected HomeTest()
    {
        Initializer.Run();
        DatabaseManager.Instance.Preload(MemoryDatabase.Empty.ToImmutableBuilder()
            .ReplaceAll<CountryMaster>([Country(2, "日本"), Country(3, "イタリア"), Country(4, "フランス")])
            .ReplaceAll(Enumerable.Range(1, 4).Select(Stage))
            .ReplaceAll<TaskMaster>([new() { TaskId = 1, Type = 1, Title = "{type} {count}" }])
            .ReplaceAll<TokenMaster>([new() { TokenId = 10000001, Type = 1 }])
            .ReplaceAll<RestaurantMaster>([new() { RestaurantId = 1, CountryId = 2, Level = 1 }, new() { RestaurantId = 2, CountryId = 2, Level = 2 }])
            .ReplaceAll<SceneMaster>([new() { SceneId = "1", Name = "Splash" }, new() { SceneId = "2", Name = "Title" }, new() { SceneId = "4", Name = "Home" }])
            .Build());
        // The player owns one restaurant, in country 2, where all the stages lie too. Stamina 5
        // lets a play start without the refill, and the finished tutorial step keeps its state out
        // of the way.
        Player.OverwriteFrom(new()
        {
            SuUserParam = new() { Stamina = 5, StaminaLastUpdatedAt = "2026-04-01 09:00:00", TutorialStep = RulesDefine.TutorialEndStep, CharacterId = 1 },
            SuRestaurant = [new() { CountryId = 2, CountryLevel = 1 }],
        });
        AssetManager.Instance.Initialize(() => new Progress(), ScriptedServer.Address, 1);
        Server["home"] = () => ScriptedServer.Good(new HomeResponse { Action = new() });
        Server["puzzle/game/start"] = () => ScriptedServer.Good(new PuzzleGameStartResponse());
        Server["user/recover_stamina"] = () => ScriptedServer.Good(new RecoverStaminaResponse());
    }

    private protected static UserData Player => UserDataCache.Instance.UserData;

    /// <summary>Presses a control as soon as the last press and all motion are over.</summary>
    private protected void Press(string node)
    {
        // Waiting before the tap lets a dialog finish its motion, and waiting after it lets the
        // next one open. For two taps in quick succession use Driver.Tap instead.
        Driver.Until(() => Driver.Shows(node));
        Driver.Run(seconds: 0.8f);
        Driver.Tap(node);
        Driver.Run(seconds: 0.8f);
    }

    /// <summary>
    /// Counts exact matches among the paths requested since the test began.
    /// </summary>
    private protected int Sent(string path) => Server.Paths.Count(sent => sent == path);

    static CountryMaster Country(int id, string name) => new() { CountryId = id, CountryType = 1, Name = name, MapId = 1, MainColor = "E8604C" };

    /// <summary>
    /// Each stage leads to the next, 3 to 4 for example. Stages 4 and 100 have 0, which means that
    /// none follows.
    /// </summary>
    private protected static StageMaster Stage(int number) => new()
    {
        StageId = number, CountryId = 2, NextStageId = number is 4 or 100 ? 0 : number + 1, DisplayStageId = number, Name = $"ステージ{number}",
        Task1Id = 1, Task2Id = 1, Task3Id = 1,
    };
}
