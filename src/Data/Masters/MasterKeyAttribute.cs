namespace Data;

/// <summary>Marks a column of a master record as its key, or as one part of it; the first part counts more.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class MasterKeyAttribute : Attribute;

/// <summary>Marks a column that never falls along the key's order, so that look-ups may search it.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AscendingAttribute : Attribute;
