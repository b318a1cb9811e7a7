using MessagePack;
using MessagePack.Resolvers;

namespace Data;

/// <summary>Writes records as they travel and rest: as MessagePack maps with text keys.</summary>
public static class Wire
{
    static readonly WireFormat Format = new(Resolver());

    public static byte[] Write<T>(T value) => Format.Write(value);

    /// <summary>With all that its own type holds, whatever the caller knows it as.</summary>
    public static byte[] WriteAny(object value) => Format.Write(value.GetType(), value);

    /// <exception cref="WireException">The bytes hold no such record.</exception>
    public static T? Read<T>(ReadOnlyMemory<byte> bytes) => Format.Read<T>(bytes);

    /// <summary>A deep copy that shares nothing with the original.</summary>
    public static T Copy<T>(T value) => Format.Copy(value);

    /// <summary>The same format for the records of another assembly too.</summary>
    public static WireFormat With(IFormatterResolver records) => new(Resolver(records));

    /// <summary>
    /// The chain that finds formatters. Nothing in it works by reflection: those formatters would write
    /// the keys of a base record first, and a forgotten attribute would go unnoticed.
    /// </summary>
    internal static IFormatterResolver Resolver(params ReadOnlySpan<IFormatterResolver> first) =>
        CompositeResolver.Create([.. first, GeneratedResolver.Instance, BuiltinResolver.Instance]);
}
