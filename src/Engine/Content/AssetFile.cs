using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>A file of the download: wraps one asset under its path, whose ending tells the type. Works on any thread.</summary>
public sealed class AssetFile
{
    static readonly byte[] Mark = "ASF1"u8.ToArray();

    readonly SpriteShape shape;
    readonly Func<string, Type, object?>? find;
    readonly Lock gate = new();
    byte[]? payload;
    object? asset;

    AssetFile(string assetPath, SpriteShape shape, byte[] payload, Func<string, Type, object?>? find)
    {
        AssetPath = assetPath;
        this.shape = shape;
        this.payload = payload;
        this.find = find;
    }

    public string AssetPath { get; }

    /// <param name="find">Gives a template or record what its "@" names mean.</param>
    /// <exception cref="InvalidDataException">The bytes are no asset file.</exception>
    /// <exception cref="InvalidOperationException">The file is open already.</exception>
    public static AssetFile Open(byte[] bytes, Func<string, Type, object?>? find = null)
    {
        if (!bytes.AsSpan().StartsWith(Mark)) throw new InvalidDataException("This is no asset file.");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes, Mark.Length, bytes.Length - Mark.Length), Encoding.UTF8);
            var path = reader.ReadString();
            var shape = new SpriteShape
            {
                PixelsPerUnit = reader.ReadSingle(),
                Border = ReadEdges(reader),
                Margin = ReadEdges(reader),
                Pivot = new(reader.ReadSingle(), reader.ReadSingle()),
            };
            var length = reader.ReadInt32();
            var payload = reader.ReadBytes(length);
            if (payload.Length != length) throw new InvalidDataException($"{path} is cut short.");
            var file = new AssetFile(path, shape, payload, find);
            if (Loop.Current?.Content.OpenFiles.TryAdd(path, file) == false) throw new InvalidOperationException($"{path} is open already.");
            return file;
        }
        catch (EndOfStreamException e)
        {
            throw new InvalidDataException("The head of this asset file is cut short.", e);
        }
    }

    /// <param name="shape">For pictures: how they sit on their nodes.</param>
    public static byte[] Write(string assetPath, ReadOnlySpan<byte> payload, SpriteShape? shape = null)
    {
        shape ??= SpriteShape.Plain;
        var stream = new MemoryStream(payload.Length + 128);
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(assetPath);
        writer.Write(shape.PixelsPerUnit);
        WriteEdges(writer, shape.Border);
        WriteEdges(writer, shape.Margin);
        writer.Write(shape.Pivot.X);
        writer.Write(shape.Pivot.Y);
        writer.Write(payload.Length);
        writer.Write(payload);
        return stream.ToArray();
    }

    /// <summary>Null if missing or of another type, else the same object each time.</summary>
    public object? Load(string path, Type type)
    {
        if (path != AssetPath) return null;
        lock (gate)
        {
            if (asset is null && payload is not null)
            {
                asset = Read(payload, type);
                if (asset is not null) payload = null;
            }
            return type.IsInstanceOfType(asset) ? asset
                : asset is TemplatePlan plan && TemplatePlan.IsTemplate(type) ? plan.As(type)
                : asset is Sprite sprite && type == typeof(Picture) ? sprite.Picture
                : null;
        }
    }

    public T? Load<T>(string path) where T : class => Load(path, typeof(T)) as T;

    /// <summary>Ends when a picture has its pixels, which it may have let go since it was loaded.</summary>
    public Task Wake() => Picture?.Wake() ?? Task.CompletedTask;

    /// <summary>Drops the file's hold on its asset; what is in use stays valid.</summary>
    public void Close()
    {
        lock (gate) (payload, asset) = (null, null);
        Loop.Current?.Content.OpenFiles.TryRemove(new(AssetPath, this));
    }

    /// <summary>Whether the file at this path is decoded to a <see cref="Sprite"/>, whoever asks.</summary>
    public static bool IsPicture(string assetPath) => Path.GetExtension(assetPath) is ".png" or ".jpg";

    internal Picture? Picture => (asset as Sprite)?.Picture;

    object? Read(byte[] bytes, Type type) => Path.GetExtension(AssetPath) switch
    {
        _ when IsPicture(AssetPath) => new Sprite(Path.GetFileNameWithoutExtension(AssetPath), Picture.Decode(bytes))
        {
            PixelsPerUnit = shape.PixelsPerUnit,
            Border = shape.Border,
            Margin = shape.Margin,
            Pivot = shape.Pivot,
        },
        ".ogg" or ".wav" => AudioClip.Decode(Path.GetFileNameWithoutExtension(AssetPath), bytes),
        ".txt" or ".json" => new TextFile(Path.GetFileName(AssetPath), bytes),
        ".mat" => JsonSerializer.Deserialize<Material>(bytes, AssetJson.Options),
        ".asset" when type == typeof(FigureData) => ReadFigure(bytes),
        ".asset" => ReadRecord(bytes, type),
        ".prefab" or ".controller" => Loop.Current.Content.Plan(AssetPath, bytes, Find),
        ".anim" => Loop.Current.Content.Clip(AssetPath, bytes, Find),
        _ => null,
    };

    object? Find(string name, Type type) => find?.Invoke(name, type);

    FigureData? ReadFigure(byte[] bytes)
    {
        var parts = JsonSerializer.Deserialize<FigureParts>(bytes, AssetJson.Options)!;
        return Find<TextFile>(parts.Description) is { } description && Find<TextFile>(parts.Skin) is { } skin && Find<Picture>(parts.Picture) is { } picture
            ? FigureData.Create(description, skin, picture, parts.Material is null ? null : Find<Material>(parts.Material))
            : null;
    }

    /// <summary>Null for a record of another type: it shares no member with the one asked for.</summary>
    static object? ReadRecord(byte[] bytes, Type type)
    {
        using var json = JsonDocument.Parse(bytes);
        if (json.RootElement.ValueKind == JsonValueKind.Object && AssetJson.Options.GetTypeInfo(type) is { Kind: JsonTypeInfoKind.Object } members)
        {
            var names = json.RootElement.EnumerateObject().Select(value => value.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
            if (names.Count > 0 && !members.Properties.Any(member => names.Contains(member.Name))) return null;
        }
        return json.Deserialize(type, AssetJson.Options);
    }

    T? Find<T>(string name) where T : class => Find(name.TrimStart('@'), typeof(T)) as T;

    static Edges ReadEdges(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    static void WriteEdges(BinaryWriter writer, Edges edges)
    {
        writer.Write(edges.Top);
        writer.Write(edges.Right);
        writer.Write(edges.Bottom);
        writer.Write(edges.Left);
    }

    /// <summary>A figure that is one asset: the "@" names of its parts.</summary>
    sealed record FigureParts(string Description, string Skin, string Picture, string? Material = null);
}
