/*
 * Answers MessagePack's requests for formatters. The static field of Answer<T> runs
 * CreateFormatter once per type and keeps the result, including a null for a type without one.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Data;

/// <summary>Knows the formatters of the master tables' row arrays.</summary>
public sealed partial class MasterRecordResolver : IFormatterResolver
{
    public static MasterRecordResolver Instance { get; } = new();

    public IMessagePackFormatter<T>? GetFormatter<T>() => Answer<T>.Formatter;

    static class Answer<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter = (IMessagePackFormatter<T>?)CreateFormatter(typeof(T));
    }
}
