/*
 * Describes one key property of a master record as four strings, compared by value.
 */
using System;

namespace Data.Generator;

/// <summary>A column that a master record marks as part of its key.</summary>
sealed class KeyColumn(string recordName, string fullRecord, string name, string type) : IEquatable<KeyColumn>
{
    public string RecordName => recordName;

    public string FullRecord => fullRecord;

    public string Name => name;

    public string Type => type;

    /// <summary>
    /// RecordName takes no part because FullRecord already contains it; GetHashCode has to use the
    /// same three values, or equal columns could hash differently.
    /// </summary>
    public bool Equals(KeyColumn? other) =>
        other is not null && (fullRecord, name, type) == (other.FullRecord, other.Name, other.Type);

    public override bool Equals(object? obj) => Equals(obj as KeyColumn);

    public override int GetHashCode() => (fullRecord, name, type).GetHashCode();
}
