/*
 * Offers the debug panel its rows through DebugRow attributes on properties and methods. Setters
 * pass new values on through events or subjects, while two flags are merely stored for others to
 * read. The server rows work in two steps: the arrows move an index and refresh the name shown,
 * and only SetServer connects to it. Other rows act at once, such as deleting data, changing the
 * scene or playing an advertisement.
 */
using System.ComponentModel;

namespace Game;

/// <summary>
/// Switches for whoever works on the game, as rows of the debug panel. Those of restaurant, stories and puzzle only keep and
/// announce their value; whoever can do something with it listens. Every run begins with the values that stand here.
/// </summary>
public sealed class DebugOptions : INotifyPropertyChanged
{
    /// <summary>
    /// Constants, because attribute arguments allow nothing else; rows with the same text share a
    /// category.
    /// </summary>
    const string Environment = "環境", Restaurants = "Restaurants", Puzzle = "Puzzle", Tools = "デバッグ";

    static readonly PerLoop<DebugOptions> current = new(static () => new());

    /// <summary>
    /// Subjects do not repeat earlier values, so whoever subscribes late has to read the property
    /// for the present state.
    /// </summary>
    readonly Subject<bool> gridDraw = new(), characterFlag = new();
    readonly Subject<Unit> skillMax = new();
    /// <summary>
    /// The server on display, which need not be the connected one. It starts at the first.
    /// </summary>
    int serverIndex;

    public event PropertyChangedEventHandler? PropertyChanged;
    public event Action<float>? OnChangeRangeMin;
    public event Action<float>? OnChangeRangeMax;
    public event Action<bool>? OnEnableDebugTileMap;
    public event Action<bool>? OnEnableDebugTalkList;

    public static DebugOptions Current => current.Value;

    internal Observable<bool> OnEnableGridDraw => gridDraw;
    internal Observable<bool> OnEnableCharacterFlag => characterFlag;
    internal Observable<Unit> OnSkillMaxSubject => skillMax;

    static NetWorkManager Network => NetWorkManager.Instance;
    static IPreferences Preferences => UtilPreferences.Instance;

    [DebugRow("環境名", Category = Environment, Order = 3)]
    public string ServerName => Network.DisplayServerName(serverIndex);

    /// <summary>
    /// Keeps no copy: it reads and writes the engine's time scale directly.
    /// </summary>
    [DebugRow("TimeScale設定", Category = "Common", Step = 0.5f)]
    public float TimeScale { get => Time.Scale; set => Time.Scale = value; }

    /// <summary>
    /// The initial value goes straight into the field without the setter, so nothing is announced
    /// for it. The same holds for the maximum.
    /// </summary>
    [DebugRow("拡大縮小の最小値", Category = Restaurants, Step = 0.1f)]
    public float SetRangeMinTouchAreaForRestaurant { get; set => Announce(OnChangeRangeMin, ref field, value); } = 4;

    [DebugRow("拡大縮小の最大値", Category = Restaurants, Step = 0.1f)]
    public float SetRangeMaxTouchAreaForRestaurant { get; set => Announce(OnChangeRangeMax, ref field, value); } = 9.8f;

    [DebugRow("デバッグ用のタイルマップのONOFF", Category = Restaurants)]
    public bool EnableDebugTileMap { get; set => Announce(OnEnableDebugTileMap, ref field, value); }

    /// <summary>
    /// Stores before it announces, unlike the rows that use Announce, so listeners already find the
    /// new value here. Setting the same value again is announced too.
    /// </summary>
    [DebugRow("グリッド表示", Category = Restaurants)]
    public bool GridDrawFlag { get; set => gridDraw.OnNext(field = value); }

    /// <summary>
    /// Announces nothing, so a change takes effect only when somebody next reads it.
    /// </summary>
    [DebugRow("全給仕表示", Category = Restaurants)]
    public bool AllServeFlag { get; set; }

    [DebugRow("キャラ非表示", Category = Restaurants)]
    public bool CharacterFlag { get; set => characterFlag.OnNext(field = value); }

    [DebugRow("デバッグ用のストーリー一覧のONOFF", Category = "Story")]
    public bool EnableDebugTalkList { get; set => Announce(OnEnableDebugTalkList, ref field, value); }

    [DebugRow("パズルのクリアー状態", Category = Puzzle)]
    public bool DebugPuzzleClear { get; set; }

    /// <summary>
    /// Goes round at the lower end: with three servers, 0 is followed by 2.
    /// </summary>
    [DebugRow("<", Category = Environment)]
    public void ChangeDecrementServerIndex() => ShowServer(serverIndex > 0 ? serverIndex - 1 : Network.ServerCount - 1);

    /// <summary>Stays at the last one.</summary>
    [DebugRow(">", Category = Environment, Order = 1)]
    public void ChangeIncrementServerIndex() => ShowServer(Math.Min(serverIndex + 1, Network.ServerCount - 1));

    /// <summary>The account at the server before stays where it lies.</summary>
    [DebugRow("設定", Category = Environment, Order = 2)]
    public void SetServer() => Network.ChangeConnectServer(ServerName);

    [DebugRow("レストランのローカルデータ削除", Category = Restaurants)]
    public void DeleteRestaurantLocalData() => RestaurantLocalSaveData.DeleteAll();

    [DebugRow("スキルゲージMAX", Category = Puzzle)]
    public void DebugSkillMax() => skillMax.OnNext(Unit.Default);

    /// <summary>
    /// The panel is toggled after the scene change is requested, which closes it if it was open.
    /// </summary>
    [DebugRow("Model確認", Category = Tools)]
    public void ModelCheckScene()
    {
        GameManager.Instance.SystemMain.ChangeScene(SceneName.MODEL_CHECK, FadeType.NormalFade);
        DebugPanel.Toggle();
    }

    [DebugRow("ユーザーIDのコピー", Category = Tools)]
    public void CopyDisplayUserId() => Platform.Clipboard.Text = Preferences.GetString(PreferencesDefine.DISPLAY_USER_ID, "")!;

    /// <summary>Begins anew at the first server, like somebody who has never played there.</summary>
    [DebugRow("ユーザーデータの削除", Category = Tools)]
    public void DelUserDataAll()
    {
        UserLogin.DeleteAll();
        Network.ChangeConnectServer(Network.DefaultServerName(), isFirstStart: true);
    }

    [DebugRow("広告再生", Category = Tools)]
    public Task PlayAds() => RewardAdManager.Instance.Watch();

    /// <summary>Whoever listens still finds the value from before.</summary>
    static void Announce<T>(Action<T>? changed, ref T field, T value)
    {
        // The order matters to listeners that compare old and new: on a step from 4 to 4.1 they
        // receive 4.1 while the property still returns 4.
        changed?.Invoke(value);
        field = value;
    }

    /// <summary>
    /// The name is computed from the index, so the index must be set before the change is
    /// announced, or the panel would read the old name.
    /// </summary>
    void ShowServer(int index)
    {
        serverIndex = index;
        PropertyChanged?.Invoke(this, new(nameof(ServerName)));
    }
}
