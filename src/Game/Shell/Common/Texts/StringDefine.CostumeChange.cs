namespace Game;

public static partial class StringDefine
{
    /// <summary>Changing costumes.</summary>
    public static class CostumeChange
    {
        public const string COSTUME_CHANGE_JOB_COOK = "シェフ";
        public const string COSTUME_CHANGE_JOB_SUB_COOK = "スーシェフ";
        public const string COSTUME_CHANGE_JOB_STAFF = "スタッフ";
        public const string COSTUME_CHANGE_JOB_CUSTOMER = "お客さん";
    }
}
