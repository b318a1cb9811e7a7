namespace Game;

/// <summary>The held player state as it stands after an answer without the server, in two files for whoever wants to look at it.</summary>
public static class LocalUserData
{
    static string DataFile => FileAccessor.StoragePath + "/UserData.dat";
    static string TextFile => FileAccessor.StoragePath + "/UserData.json";

    /// <summary>A copy that later merges leave alone.</summary>
    public static UserData GetLocalUserData() => Wire.Copy(UserDataCache.Instance.UserData);

    public static void Save()
    {
        var state = GetLocalUserData();
        state.GcAccountTransfer = null;
        FileAccessor.SaveBytes(DataFile, Wire.Write(state));
        FileAccessor.SaveString(TextFile, JsonConverter.ToJson(state));
    }

    public static void Delete()
    {
        FileAccessor.Delete(DataFile);
        FileAccessor.Delete(TextFile);
    }
}
