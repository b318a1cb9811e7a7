namespace App;

public static partial class StringDefine
{
    /// <summary>Changing costumes.</summary>
    public static class CostumeChange
    {
        public const string COSTUME_CHANGE_CHARACTER_ZERO = "衣装をゲットすると<color=#E96678>着せ替え</color>る\nことができるよ";
        public const string COSTUME_CHANGE_LIST_ZERO = "着せ替えできる衣装がありません";
        public const string COSTUME_CHANGE_JOB_COOK = "シェフ";
        public const string COSTUME_CHANGE_JOB_SUB_COOK = "スーシェフ";
        public const string COSTUME_CHANGE_JOB_STAFF = "スタッフ";
        public const string COSTUME_CHANGE_JOB_CUSTOMER = "お客さん";
    }
}
