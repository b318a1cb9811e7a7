namespace Game;

public static partial class StringDefine
{
    /// <summary>The course map.</summary>
    public static class CourseMap
    {
        public const string RESTAURANT_SELECT_COUNTRY_NAME = "{0}\nレストラン";
        public const string COURSE_SELECT_COUNTRY_NAME = "{0}\nレストラン";
        public const string STAGE_SELECT_NAME = "STAGE SELECT";
        public const string STAGE_SELECT_COURSE_NAME = "{0}レストランコース";
    }
}
