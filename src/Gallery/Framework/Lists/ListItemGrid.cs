namespace Gallery;

/// <summary>
/// Where the entries of a list stand: in lines across its axis, so many lines to a page.
/// All places are seen along the axis, from the start of the first line. In an endless list places, lines and pages go on counting in both directions.
/// </summary>
public sealed record ListItemGrid
{
    public int ItemCount { get; init; }
    public int LinePerPage { get; init; } = 1;
    public int ItemPerLine { get; init; } = 1;

    /// <summary>Entries follow each other along the axis first, page by page; otherwise line by line.</summary>
    public bool IsAlong { get; init; }

    /// <summary>The last page is as long as all others, however few entries it holds.</summary>
    public bool HasWholePages { get; init; }
    public bool IsEndless { get; init; }

    /// <summary>The length of an entry.</summary>
    public float ItemSize { get; init; }

    /// <summary>Between two lines of a page.</summary>
    public float LineGap { get; init; }

    /// <summary>Between two pages, in an endless list also between the last and the first.</summary>
    public float PageGap { get; init; }

    public int ItemPerPage => LinePerPage * ItemPerLine;
    public int PageCount => (ItemCount + ItemPerPage - 1) / ItemPerPage;

    /// <summary>Lines that hold entries.</summary>
    public int LineCount
    {
        get
        {
            if (ItemCount == 0) return 0;
            var before = PageCount - 1;
            var rest = ItemCount - before * ItemPerPage;
            return before * LinePerPage + (IsAlong ? Math.Min(rest, LinePerPage) : (rest + ItemPerLine - 1) / ItemPerLine);
        }
    }

    /// <summary>All lines, the empty ones of the last page too.</summary>
    public int Lines => HasWholePages ? PageCount * LinePerPage : LineCount;

    public float LineSize => ItemSize + LineGap;
    public float PageSize => LinePerPage * LineSize - LineGap + PageGap;

    /// <summary>From the first line to where an endless list begins anew.</summary>
    public double Cycle => Lines == 0 ? 0 : StartInCycle(Lines - 1) + ItemSize + PageGap;

    /// <summary>The length of all lines.</summary>
    public double Length => Math.Max(0, Cycle - PageGap);

    /// <summary>Its line, and its place in the line.</summary>
    public (int Line, int Position) CellOf(int item)
    {
        if (!IsAlong) return (item / ItemPerLine, item % ItemPerLine);
        var (page, rest) = Math.DivRem(item, ItemPerPage);
        return (page * LinePerPage + rest % LinePerPage, rest / LinePerPage);
    }

    /// <summary>-1 for an empty cell.</summary>
    public int ItemAt(int line, int position)
    {
        line = Wrap(line, Lines);
        var item = IsAlong ? line / LinePerPage * ItemPerPage + position * LinePerPage + line % LinePerPage : line * ItemPerLine + position;
        return item < ItemCount ? item : -1;
    }

    public double StartOfLine(int line) => Lines == 0 ? 0 : Math.Floor((double)line / Lines) * Cycle + StartInCycle(Wrap(line, Lines));

    public double StartOfPage(int page) => PageCount == 0 ? 0 : Math.Floor((double)page / PageCount) * Cycle + Wrap(page, PageCount) * (double)PageSize;

    /// <summary>The line whose start is nearest.</summary>
    public int LineAt(double place) => Nearest(place, LineBefore(place), Lines, StartOfLine);

    /// <summary>The page whose start is nearest; a list that stands at its end is on its last page.</summary>
    /// <param name="room">How far the list can go.</param>
    public int PageAt(double place, double room)
    {
        const double Close = 1;
        if (!IsEndless && room > 0 && place > room - Close) return Math.Max(0, PageCount - 1);
        return Nearest(place, Before(place, PageCount, inCycle => (int)(inCycle / PageSize)), PageCount, StartOfPage);
    }

    /// <summary>The lines that a view shows, be it in part; no line twice, even if an endless list is shorter than its view.</summary>
    public (int First, int Last) LinesIn(double from, double to)
    {
        if (Lines == 0) return (0, -1);
        var first = LineBefore(from);
        if (StartOfLine(first) + ItemSize <= from) first++;
        var last = LineBefore(to);
        if (StartOfLine(last) >= to) last--;
        return IsEndless ? (first, Math.Min(last, first + Lines - 1)) : (Math.Max(first, 0), Math.Min(last, Lines - 1));
    }

    /// <summary>Which line or page of so many to go to. An endless list takes the nearer way; at equal ways the given number decides.</summary>
    public int Toward(int from, int wanted, int count)
    {
        if (count == 0) return 0;
        if (!IsEndless) return Math.Clamp(wanted, 0, count - 1);
        var way = (wanted - from) % count;
        return from + (2 * Math.Abs(way) > count ? way - Math.Sign(way) * count : way);
    }

    /// <summary>How many lines or pages a list moves on from the nearest one when it comes to rest after such a way.</summary>
    /// <param name="share">So much of one must be passed for the next.</param>
    public static int StepAfter(double way, double size, double share)
    {
        var rest = way % size;
        var passed = Math.Abs(rest) / size;
        return Math.Sign(rest) * ((passed > share).ToInt() - (passed >= 0.5).ToInt());
    }

    /// <summary>The number within one cycle.</summary>
    public static int Wrap(int index, int count) => count == 0 ? 0 : (index % count + count) % count;

    double StartInCycle(int line) => line / LinePerPage * (double)PageSize + line % LinePerPage * (double)LineSize;

    int LineBefore(double place) => Before(place, Lines, inCycle =>
    {
        var page = Math.Min((int)(inCycle / PageSize), PageCount - 1);
        return page * LinePerPage + Math.Min((int)((inCycle - page * (double)PageSize) / LineSize), LinePerPage - 1);
    });

    /// <summary>The last of so many that starts at or before a place.</summary>
    int Before(double place, int count, Func<double, int> find)
    {
        if (count == 0) return 0;
        var cycle = IsEndless ? Math.Floor(place / Cycle) : 0;
        return (int)cycle * count + Math.Clamp(find(place - cycle * Cycle), 0, count - 1);
    }

    int Nearest(double place, int before, int count, Func<int, double> start)
    {
        if (!IsEndless && before >= count - 1) return before;
        return start(before + 1) - place < place - start(before) ? before + 1 : before;
    }
}
