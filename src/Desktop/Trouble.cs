namespace Desktop;

/// <summary>What keeps the program from going on, in words for the player.</summary>
public static class Trouble
{
    /// <summary>"No space left on device", and the same in the words of Windows.</summary>
    static readonly int[] DiskFull = [28, unchecked((int)0x80070070), unchecked((int)0x80070027)];

    public static bool IsDiskFull(IOException failure) => DiskFull.Contains(failure.HResult);

    public static string Explain(Exception failure) => failure switch
    {
        ProfileInUseException => "トヴリクはすでに起動しています。",
        UnauthorizedAccessException => "セーブデータのフォルダーに書き込めません。",
        IOException full when IsDiskFull(full) => "ディスクの空き容量が足りません。",
        NoDisplayException => "画面を開けませんでした。",
        _ => "問題がおきたため、トヴリクを終了します。",
    };
}
