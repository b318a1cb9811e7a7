namespace Game;

public static partial class StringDefine
{
    /// <summary>The course map.</summary>
    public static class CourseMap
    {
        public const string SELECT_COUNTRY_NAME = "{0}レストラン";
        public const string STAGE_SELECT_COURSE_NAME = "{0}レストランコース";
    }
}
