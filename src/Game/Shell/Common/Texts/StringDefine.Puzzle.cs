/*
 * Holds the Japanese wording of the puzzle's time-up, deadlock, pause, result, stage task and
 * recovery dialogs, and two marks for gimmicks in the start dialog. The texts are constants of the
 * partial class StringDefine, so they are fixed at compile time and usable wherever a constant is
 * needed. Some carry colour tags and line breaks that belong to the layout, and the two recovery
 * messages have a {0} that must be filled in before display.
 */
namespace Game;

public static partial class StringDefine
{
    /// <summary>The puzzle and its dialogs.</summary>
    public static class Puzzle
    {
        public const string PUZZLE_TIME_UP_DIALOG_TITLE = "時間切れ！？";
        /// <summary>
        /// Each colour tag must keep its closing tag, and the \n splits the text into two lines.
        /// </summary>
        public const string PUZZLE_TIME_UP_DIALOG_DETAIL = "ペアを見つけると制限時間が回復するよ\n難しい時は<color=#E96678>アイテム</color>や<color=#E96678>スキル</color>を使うんだ";
        public const string PUZZLE_TIME_UP_DIALOG_PAY_BUTTON = "消費して制限時間を全回復する";
        public const string PUZZLE_TIME_UP_DIALOG_ADVERTISING_BUTTON = "CMを視聴して無料で制限時間を全回復する";
        public const string PUZZLE_DEADLOCK_DIALOG_TITLE = "手詰まり…";
        public const string PUZZLE_DEADLOCK_DIALOG_DETAIL = "ペアをわざと残すことがコツなんだ\n難しい時は<color=#E96678>アイテム</color>や<color=#E96678>スキル</color>を使うんだ";
        public const string PUZZLE_DEADLOCK_DIALOG_PAY_BUTTON = "消費して復活する";
        public const string PUZZLE_DEADLOCK_DIALOG_ADVERTISING_BUTTON = "CMを視聴して無料で復活する";
        public const string PUZZLE_PAUSE_DIALOG_RETRY_TITLE = "確認";
        public const string PUZZLE_PAUSE_DIALOG_RETRY = "ゲームを終了します\n他の画面に遷移しますがよろしいですか";
        public const string PUZZLE_PAUSE_DIALOG_RETRY_START_BUTTON = "ゲーム開始画面へ";
        public const string PUZZLE_PAUSE_DIALOG_HOME_RESTAURANT_BUTTON = "レストランへ";
        public const string PUZZLE_PAUSE_DIALOG_CANCEL_BUTTON = "キャンセル";
        public const string PUZZLE_RESULT_DIALOG_SUBTITLE_ENDLESS = "エンドレスコース";
        public const string PUZZLE_STAGE_TASK_DIALOG_TITLE_CONDITIONS = "スターゲット条件";
        public const string PUZZLE_STAGE_TASK_DIALOG_TITLE_EVALUATION = "スターゲット！";
        /// <summary>
        /// The case in which not even a shuffle helps, so its buttons offer giving up or starting
        /// again instead of a revival.
        /// </summary>
        public const string PUZZLE_DEADLOCK_NOT_CONTINUE_TITLE = "完全に詰んでしまったよ";
        public const string PUZZLE_DEADLOCK_NOT_CONTINUE_DETAIL = "シャッフルしても\nクリアできなくなってしまったよ\n最初から挑戦してみよう。";
        public const string PUZZLE_DEADLOCK_NOT_CONTINUE_BUTTON = "あきらめる";
        public const string PUZZLE_DEADLOCK_NOT_CONTINUE_RETRY_BUTTON = "もう一度";
        public const string DIALOG_TITLE_STAMINA_RECOVER = "ハート回復完了";
        public const string DIALOG_MESSAGE_STAMINA_RECOVER = "ハートが{0}回復しました";
        public const string DIALOG_TITLE_TIME_RECOVER = "制限時間回復完了";
        /// <summary>
        /// {0} is a number of seconds: 30 gives "制限時間が30秒回復しました".
        /// </summary>
        public const string DIALOG_MESSAGE_TIME_RECOVER = "制限時間が{0}秒回復しました";
        public const string START_DIALOG_DISABLE_GIMMICK = "<color=#ABA79D>なし</color>";
        public const string START_DIALOG_UNKNOWN_GIMMICK = "<color=#454545>?</color>";
    }
}
