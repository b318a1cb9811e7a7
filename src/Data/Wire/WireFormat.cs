using MessagePack;

namespace Data;

/// <summary>Reads and writes records with the formatters of one resolver.</summary>
public sealed class WireFormat
{
    readonly MessagePackSerializerOptions options;

    internal WireFormat(IFormatterResolver resolver) =>
        options = MessagePackSerializerOptions.Standard
            .WithResolver(resolver)
            .WithSecurity(MessagePackSecurity.UntrustedData);

    public byte[] Write<T>(T value) => MessagePackSerializer.Serialize(value, options);

    public byte[] Write(Type type, object value) => MessagePackSerializer.Serialize(type, value, options);

    /// <exception cref="WireException">The bytes hold no such record.</exception>
    public T? Read<T>(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            return MessagePackSerializer.Deserialize<T?>(bytes, options);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            throw new WireException($"Not a readable {typeof(T).Name}", error);
        }
    }

    public T Copy<T>(T value) => MessagePackSerializer.Deserialize<T>(Write(value), options);
}
