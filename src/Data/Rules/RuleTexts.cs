namespace Data;

/// <summary>What a player reads who asks for more than the rules allow.</summary>
public static class RuleTexts
{
    public const string FailedTitle = "エラー";
    public const string Failed = "処理を完了できませんでした。";
    public const string FailedRestart = "処理を完了できませんでした。\nゲームを再起動します。";
    public const string NotNowTitle = "ご案内";
    public const string AlreadyTitle = "ご案内";
    public const string FullTitle = "上限に達しています";
    public const string LackTitle = "{0}不足";
    public const string Lack = "{0}が足りません。";
    public const string Thing = "アイテム";
    public const string NoMoreVideos = "本日のCMの残り回数";

    public const string NameRefused = "使用できないワードが\n入力されました";
    public const string StageClosed = "このステージはまだ遊べません。";

    public const string SpecialBegun = "SPECIAL ORDERはすでに始まっています。";
    public const string SpecialNotEaten = "SPECIAL ORDERに\n食事が終わっていない料理があります";
    public const string NotExtendedTitle = "拡大できません";
    public const string StillCookingTitle = "調理〜食事中";
    public const string StillCooking = "調理や食事が進行中のため\nお店の拡大ができません";
    public const string ExtendLimitTitle = "拡張上限に達しました";
    public const string ExtendLimit = "レストランが最大まで大きくなりました\nもっとレストランを大きくするには\n次のレストランを拡大しよう!\n";
    public const string ExtendCondition = "\n{0}レストラン {1}レベル";
    public const string NotCancelled = "このオーダーは取り消せません。";
    public const string NoFreeCancel = "本日の無料取り消しは\nすべて使いました。";
    public const string DishBegun = "この料理はすでに調理しています。";
    public const string DishNotReady = "料理はまだ完成していません。";
    public const string DishNotThere = "この料理は調理していません。";
    public const string StovesTaken = "調理数が最大に達しています\n料理は同時に最大{0}つまで調理可能です\n調理が完了するまでお待ちください";
}
