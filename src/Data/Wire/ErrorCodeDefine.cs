namespace Data;

/// <summary>The codes by which the server refuses a request.</summary>
public static class ErrorCodeDefine
{
    public static class Common
    {
        public const int ApplicationVersion = 1;
        public const int AuthError = 2;
        public const int EncryptionError = 3;
        public const int RequestError = 4;
        public const int IllegalError = 5;
        public const int DataNotError = 6;
        public const int DuplicateError = 7;
        public const int ExcessError = 8;
        public const int LackError = 9;
        public const int AssetVersion = 10;
        public const int UnknownError = 9999;
        public const int Maintenance = 10000;
    }

    public static class User
    {
        public const int RegistrationFailure = 11001;
    }

    public static class Restaurant
    {
        public const int RestaurantIsCookingAtExpand = 10007;
        public const int OtherRestaurantLevelNotEnoughAtExpand = 10008;
    }
}
