using System.Security.Cryptography;
using System.Text;
using Server.Storage;

namespace Server;

/// <summary>The key lies beside the store; players' programs get it as a setting.</summary>
static class SigningKey
{
    /// <summary>Makes one if there is none: whole or not at all, since the next start takes what it finds.</summary>
    /// <exception cref="FormatException">What lies there is no key.</exception>
    public static string Read(string folder)
    {
        var file = Path.Combine(folder, "signing-key.txt");
        if (!File.Exists(file)) Create(file);
        var key = File.ReadAllText(file).Trim();
        return key != "" && !key.Any(char.IsControl)
            ? key
            : throw new FormatException($"{file} is damaged. Put the key there that the players have; if they have none yet, delete the file.");
    }

    static void Create(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var draft = $"{file}.new";
        File.Delete(draft);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(draft, options))
        {
            stream.Write(Encoding.ASCII.GetBytes(RandomNumberGenerator.GetHexString(64, lowercase: true)));
            stream.Flush();
            Disk.Flush(stream.SafeFileHandle);
        }

        File.Move(draft, file);
    }
}
