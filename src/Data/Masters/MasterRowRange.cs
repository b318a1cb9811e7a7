/*
 * Presents the rows from left to right, both inclusive, of a shared array as a read-only list. The
 * direction matters only when an index is turned into a position, so Reverse just flips a flag. An
 * empty range holds no array, which Count, the indexer and Reverse test for.
 */
using System.Collections;

namespace Data;

/// <summary>A window on a table's rows, read in either direction. It copies nothing.</summary>
public readonly struct MasterRowRange<TRow> : IReadOnlyList<TRow>
{
    readonly TRow[]? rows;
    readonly int left;
    readonly int right;
    readonly bool ascending;

    internal MasterRowRange(TRow[] rows, int left, int right, bool ascending = true)
    {
        // Crossed bounds mean no rows. Leaving the fields unset makes the range equal to a default
        // one, with Count 0.
        if (left > right) return;
        (this.rows, this.left, this.right, this.ascending) = (rows, left, right, ascending);
    }

    public int Count => rows is null ? 0 : right - left + 1;

    public TRow this[int index]
    {
        get
        {
            if (rows is null) throw new ArgumentOutOfRangeException(nameof(index), "view is empty");
            if (index < 0) throw new ArgumentOutOfRangeException(nameof(index), "index < 0");
            if (index >= Count) throw new ArgumentOutOfRangeException(nameof(index), "count <= index");
            // With left 2 and right 5, descending index 0 reads row 5 and index 3 reads row 2.
            return rows[ascending ? left + index : right - index];
        }
    }

    public TRow First => this[0];

    /// <summary>
    /// An empty range asks for index -1 and throws, as First does for index 0.
    /// </summary>
    public TRow Last => this[Count - 1];

    /// <summary>Where the first row stands in the table.</summary>
    public int FirstIndex => ascending ? left : right;

    /// <summary>
    /// Both ends are 0 for an empty range, so check Any before using them.
    /// </summary>
    public int LastIndex => ascending ? right : left;

    public MasterRowRange<TRow> Reverse => rows is null ? this : new(rows, left, right, !ascending);

    public bool Any => Count > 0;

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<TRow> IEnumerable<TRow>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks the window without allocating.</summary>
    public struct Enumerator(MasterRowRange<TRow> range) : IEnumerator<TRow>
    {
        int index = -1;

        public readonly TRow Current => range[index];

        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++index < range.Count;

        public void Reset() => index = -1;

        public readonly void Dispose() { }
    }
}
