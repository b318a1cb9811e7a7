namespace Data;

/// <summary>
/// Hearts grow back one every quarter of an hour, up to five. Stored are a count and the time from which the
/// running quarter counts.
/// </summary>
public static class Hearts
{
    static readonly TimeSpan Quarter = TimeSpan.FromMinutes(RulesDefine.USER_STAMINA_RECOVER_MINUTES);

    /// <summary>The hearts there are now. More than five stay as they are.</summary>
    public static int Count(int stored, string? countedAt, DateTime now)
    {
        if (stored >= RulesDefine.USER_STAMINA_MAX) return stored;
        return Math.Min(stored + Grown(countedAt, now), RulesDefine.USER_STAMINA_MAX);
    }

    /// <summary>When the next heart comes; nothing while they are full or do not grow.</summary>
    public static DateTime? NextAt(int stored, string? countedAt, DateTime now)
    {
        if (string.IsNullOrEmpty(countedAt) || Count(stored, countedAt, now) >= RulesDefine.USER_STAMINA_MAX) return null;
        return Dates.Read(countedAt) + Quarter * (Grown(countedAt, now) + 1);
    }

    /// <summary>When all of them are back; nothing while they are full or do not grow.</summary>
    public static DateTime? FullAt(int stored, string? countedAt, DateTime now) =>
        NextAt(stored, countedAt, now) + Quarter * (RulesDefine.USER_STAMINA_MAX - 1 - Count(stored, countedAt, now));

    /// <summary>Adds or takes hearts. The quarter that is running goes on; one starts when full hearts are touched.</summary>
    public static (int Stored, string CountedAt) Change(int stored, string? countedAt, int difference, DateTime now)
    {
        var count = Count(stored, countedAt, now);
        var restart = count >= RulesDefine.USER_STAMINA_MAX || string.IsNullOrEmpty(countedAt);
        var from = restart ? now : Dates.Read(countedAt) + Quarter * (count - stored);
        return (count + difference, Dates.Write(from));
    }

    static int Grown(string? countedAt, DateTime now)
    {
        if (string.IsNullOrEmpty(countedAt)) return 0;
        return (int)Math.Max(0, (now - Dates.Read(countedAt)) / Quarter);
    }
}
