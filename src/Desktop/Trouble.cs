namespace Desktop;

/// <summary>What keeps the program from going on, in words for the player.</summary>
public static class Trouble
{
    /// <summary>The server inside the program cannot write, and only the player can help. What it could not open it opens at the next start.</summary>
    public static readonly (string Title, string Message) NotSaved =
        ("セーブエラー", "セーブデータを読み書きできませんでした。\nディスクの空き容量を確認して、\n起動しなおしてください。");

    /// <summary>A file that another program holds: the numbers of Linux, macOS and Windows.</summary>
    static readonly int[] Held = [11, 35, unchecked((int)0x80070020)];

    /// <summary>"No space left on device", and the same in the words of Windows.</summary>
    static readonly int[] DiskFull = [28, unchecked((int)0x80070070), unchecked((int)0x80070027)];

    /// <summary>"Read-only file system", and the same in the words of Windows.</summary>
    static readonly int[] ReadOnlyDisk = [30, unchecked((int)0x80070013)];

    public static bool IsHeld(IOException failure) => Held.Contains(failure.HResult);

    public static string Explain(Exception failure) => failure switch
    {
        ProfileInUseException => "トヴリクはすでに起動しています。",
        UnauthorizedAccessException => "セーブデータのフォルダーに書き込めません。",
        IOException when ReadOnlyDisk.Contains(failure.HResult) => "セーブデータのフォルダーに書き込めません。",
        IOException when DiskFull.Contains(failure.HResult) => "ディスクの空き容量が足りません。",
        NoDisplayException => "画面を開けませんでした。",
        _ => "問題がおきたため、トヴリクを終了します。",
    };
}
