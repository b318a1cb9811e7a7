namespace Game;

/// <summary>The present box, page by page. Page and order change only with a page that has arrived, and outlive the dialog.</summary>
public sealed class PresentBox(Component asker)
{
    /// <summary>Those of the present page.</summary>
    public UserPresent[] Presents { get; private set; } = [];

    /// <summary>Those of all pages.</summary>
    public int Count { get; private set; }

    /// <summary>Counted from 1.</summary>
    public int Page { get; private set; } = 1;

    public int PageCount => (Count + RulesDefine.MAX_PRESENT_NUM - 1) / RulesDefine.MAX_PRESENT_NUM;

    public bool IsNewestFirst { get; private set; } = true;

    /// <summary>Fetches the present page anew; false after an error, which changes nothing.</summary>
    public Task<bool> Load() => Load(Page, IsNewestFirst);

    public Task<bool> Turn(int pages) => Load(Page + pages, IsNewestFirst);

    public Task<bool> Sort() => Load(Page, !IsNewestFirst);

    /// <summary>Takes presents out and goes to the first page; null after an error, which changes nothing.</summary>
    public async Task<PresentReceipt?> Receive(UserPresent[] wanted)
    {
        var request = new PresentReceiveRequest { Ids = [.. wanted.Select(present => present.Id)], OrderType = OrderOf(IsNewestFirst) };
        if (await asker.Send(request) is not { Action: var reply }) return null;

        var (expired, refused) = (reply.TimeLimit ?? [], reply.PossessionLimit ?? []);
        (Count, Page, Presents) = (reply.Count, 1, [.. (reply.SuPresent ?? []).Take(RulesDefine.MAX_PRESENT_NUM)]);
        return new(
            Array.FindAll(wanted, present => expired.Contains(present.Id)),
            Array.FindAll(wanted, present => refused.Contains(present.Id)),
            Array.FindAll(wanted, present => !expired.Contains(present.Id) && !refused.Contains(present.Id)));
    }

    static int OrderOf(bool isNewestFirst) => (int)(isNewestFirst ? PresentSorting.NewestFirst : PresentSorting.OldestFirst);

    async Task<bool> Load(int page, bool isNewestFirst)
    {
        if (await asker.Send(new PresentListRequest { Page = page, OrderType = OrderOf(isNewestFirst) }) is not { Action: var reply }) return false;
        (Count, Presents) = (reply.Count, reply.SuPresent ?? []);
        (Page, IsNewestFirst) = (page, isNewestFirst);
        // Somebody else may have emptied the box as far as this page.
        var last = Math.Max(1, PageCount);
        return page <= last || await Load(last, isNewestFirst);
    }
}
