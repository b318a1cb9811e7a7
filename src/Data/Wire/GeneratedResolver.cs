using MessagePack;

namespace Data;

/// <summary>Knows the formatter of every record of this assembly.</summary>
[GeneratedMessagePackResolver]
public sealed partial class GeneratedResolver;
