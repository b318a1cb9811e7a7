/*
 * Keeps master rows in an array sorted by key and answers look-ups by halving it. Exact keys go
 * through IndexOf, while closest rows, ranges and runs go through Partition, which finds where a
 * condition stops holding. Edits leave Rows untouched: Sort, Merge and Without return new arrays,
 * which a caller wraps with With.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Data;

/// <summary>
/// Rows in the ascending order of their key. Every look-up is a search over that order, which no load checks:
/// <see cref="MemoryDatabase.Validate"/> does when the data is made.
/// </summary>
public abstract class KeyOrderedTable<TKey, TRow>(TRow[] sortedData) : MasterTable<TRow>(sortedData)
    where TRow : class
{
    protected abstract string KeyName { get; }

    protected abstract TKey KeyOf(TRow row);

    /// <summary>
    /// Sorting, searching and the order check share this comparison, so an override changes all of
    /// them together.
    /// </summary>
    protected virtual int Compare(TKey left, TKey right) => Comparer<TKey>.Default.Compare(left, right);

    protected TRow Find(TKey key) =>
        TryFind(key, out var row) ? row : throw new KeyNotFoundException($"DataType: {typeof(TRow).Name}, Key: {key}");

    protected bool TryFind(TKey key, [NotNullWhen(true)] out TRow? result)
    {
        var index = IndexOf(key);
        result = index < 0 ? null : Rows[index];
        return index >= 0;
    }

    /// <summary>The row of the key, else its neighbour on the chosen side, else the row at that end.</summary>
    protected TRow? FindClosest(TKey key, bool selectLower)
    {
        if (Rows.Length == 0) return null;

        var first = FirstNotBelow(key);
        // With keys 10, 20, 30 and key 25, first is 2: the lower side steps back to 20, the upper
        // side stays at 30. Key 5 steps back to -1 and key 35 gives 3, which the clamp turns into
        // the first and the last row.
        if (selectLower && (first == Rows.Length || Compare(KeyOf(Rows[first]), key) != 0)) first--;
        return Rows[Math.Clamp(first, 0, Rows.Length - 1)];
    }

    /// <summary>
    /// Both bounds are inclusive. With keys 10, 20, 30, the range 15 to 30 covers indexes 1 to 2;
    /// 21 to 29 gives 2 and 1, which MasterRowRange takes as empty.
    /// </summary>
    protected MasterRowRange<TRow> FindRange(TKey min, TKey max, bool ascendant) =>
        new(Rows, FirstNotBelow(min), FirstAbove(max) - 1, ascendant);

    /// <summary>All rows with that value in a column that ascends along the key.</summary>
    protected MasterRowRange<TRow> FindRun(int value, Func<TRow, int> column)
    {
        // For column values 1, 1, 2, 2, 3 and value 2, the two searches give 2 and 4, so the run
        // is 2 to 3. A column that falls somewhere would break the halving.
        var first = Partition(row => column(row) < value);
        return new(Rows, first, Partition(row => column(row) <= value) - 1);
    }

    internal override TRow[] Sort(IEnumerable<TRow> rows)
    {
        TRow[] sorted = [.. rows];
        // The keys are taken once per row and the rows move along with them. The sort is not
        // stable, so rows with equal keys may change places.
        Array.Sort(Array.ConvertAll(sorted, KeyOf), sorted, Comparer<TKey>.Create(Compare));
        return sorted;
    }

    internal override TRow[] Merge(IEnumerable<TRow> changes)
    {
        TRow[] merged = [.. Rows];
        // Holds positions in the old rows, so a second change to the same row throws instead of
        // overwriting the first.
        HashSet<int> replaced = [];
        List<TRow> added = [];
        foreach (var row in changes)
        {
            var index = IndexOf(KeyOf(row));
            if (index < 0) added.Add(row);
            else if (replaced.Add(index)) merged[index] = row;
            else throw new ArgumentException($"{Name} {KeyOf(row)} is given twice", nameof(changes));
        }

        return Sort([.. merged, .. added]);
    }

    internal TRow[] Without(IEnumerable<TKey> keys)
    {
        // A key that is not held gives -1, which equals no row's index, so it is ignored.
        var gone = keys.Select(IndexOf).ToHashSet();
        return [.. Rows.Where((_, index) => !gone.Contains(index))];
    }

    internal override void Validate(MemoryDatabase database, ValidateResult result)
    {
        HashSet<TKey> keys = [];
        var columns = typeof(TRow).GetProperties().Where(column => column.IsDefined(typeof(AscendingAttribute))).ToArray();
        TRow? previous = null;
        foreach (var row in Rows)
        {
            if (!keys.Add(KeyOf(row))) result.Add(row, $"Unique failed: {KeyName}, value = {KeyOf(row)}");
            if (previous is not null)
            {
                // Only a fall counts here; equal neighbours are reported by the uniqueness check
                // above.
                if (Compare(KeyOf(previous), KeyOf(row)) > 0) result.Add(row, $"Order failed: {KeyName}, value = {KeyOf(row)}");
                foreach (var column in columns.Where(column => Falls(column, previous, row)))
                    result.Add(row, $"Order failed: {column.Name}, value = {column.GetValue(row)}");
            }

            (row as IValidatable)?.Validate(database, result);
            previous = row;
        }
    }

    static bool Falls(PropertyInfo column, TRow previous, TRow row) =>
        Comparer<object>.Default.Compare(column.GetValue(previous), column.GetValue(row)) > 0;

    int IndexOf(TKey key)
    {
        var low = 0;
        var high = Rows.Length - 1;
        while (low <= high)
        {
            // The sum can exceed the int range and turn negative; read as uint it is right again
            // before it is halved.
            var middle = (int)((uint)(low + high) / 2);
            var order = Compare(KeyOf(Rows[middle]), key);
            if (order == 0) return middle;
            if (order < 0) low = middle + 1;
            else high = middle - 1;
        }

        return -1;
    }

    int FirstNotBelow(TKey key) => Partition(row => Compare(KeyOf(row), key) < 0);

    int FirstAbove(TKey key) => Partition(row => Compare(KeyOf(row), key) <= 0);

    /// <summary>How many rows at the start fulfil a condition that no row after them fulfils.</summary>
    int Partition(Func<TRow, bool> condition)
    {
        var low = 0;
        // Starts one past the last row, so that the result can be Rows.Length when the condition
        // holds for all rows.
        var high = Rows.Length;
        while (low < high)
        {
            var middle = low + (high - low) / 2;
            if (condition(Rows[middle])) low = middle + 1;
            else high = middle;
        }

        return low;
    }
}
