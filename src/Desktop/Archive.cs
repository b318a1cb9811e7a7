using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Windows opens a program inside its archive too, but then unpacks nothing else.</summary>
static partial class Archive
{
    const uint Error = 0x10;

    /// <summary>Comes before Main, which cannot begin without the missing files. Nor can the game's own messages.</summary>
    [ModuleInitializer]
    internal static void EndUnlessUnpacked()
    {
        if (!OperatingSystem.IsWindows() || NativeLibrary.TryLoad("libSkiaSharp", typeof(Archive).Assembly, null, out _)) return;
        ShowMessage(0, "トヴリクのファイルがたりません。\nZIPファイルを「すべて展開」してから、\n展開したフォルダーの Tovrik を開いてください。", "Tovrik", Error);
        Environment.Exit(1);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
