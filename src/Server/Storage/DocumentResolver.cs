using MessagePack;

namespace Server.Storage;

/// <summary>Knows the formatters of the records that only the store holds.</summary>
[GeneratedMessagePackResolver]
sealed partial class DocumentResolver;
