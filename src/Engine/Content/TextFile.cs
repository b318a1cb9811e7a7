using System.Text;

namespace Engine;

/// <summary>A file as it is.</summary>
public sealed record TextFile(string Name, byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
