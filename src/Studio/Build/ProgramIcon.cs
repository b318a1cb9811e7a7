using System.Buffers.Binary;
using System.Text;
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Build;

/// <summary>The game's sign in the files from which Windows and macOS take a program's icon: the same picture in several sizes.</summary>
static class ProgramIcon
{
    public static byte[] ForWindows(Recipe sign)
    {
        int[] sizes = [16, 24, 32, 48, 64, 128, 256];
        byte[][] pictures = [.. sizes.Select(size => Draw(sign, size))];
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write((short)1);
        writer.Write((short)sizes.Length);
        var place = 6 + 16 * sizes.Length;
        for (var i = 0; i < sizes.Length; i++)
        {
            writer.Write((byte)sizes[i]); // 256 is written as 0
            writer.Write((byte)sizes[i]);
            writer.Write((short)0);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(pictures[i].Length);
            writer.Write(place);
            place += pictures[i].Length;
        }
        foreach (var picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    public static byte[] ForMac(Recipe sign)
    {
        byte[] all = [.. new[] { ("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024) }.SelectMany(kind => Block(kind.Item1, Draw(sign, kind.Item2)))];
        return Block("icns", all);
    }

    static byte[] Block(string name, byte[] content)
    {
        var length = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(length, 8 + content.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. content];
    }

    static byte[] Draw(Recipe sign, int size)
    {
        using var picture = (sign with { PixelsPerUnit = size / sign.Size.Width }).Draw();
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
