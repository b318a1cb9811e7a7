namespace Server;

/// <summary>What a server runs with.</summary>
public sealed record ServerSettings
{
    static readonly TimeSpan Zone = TimeSpan.FromHours(9);

    /// <summary>Holds the store; everything the players earn.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Copies the store at each start, in case it is damaged at the next. Too slow for that of many players.</summary>
    public bool KeepsSpare { get; init; }

    /// <summary>The built content: files to download, pages, word lists.</summary>
    public required string ContentFolder { get; init; }

    /// <summary>Signs the creation of accounts; the players' programs hold the same key.</summary>
    public required string SigningKey { get; init; }

    /// <summary>The address to listen on; by default a free port that only this machine reaches.</summary>
    public string Urls { get; init; } = "http://127.0.0.1:0";

    /// <summary>How many connections are open at a time; null: as many as the system allows a program.</summary>
    public int? MostConnections { get; init; }

    /// <summary>Where clients are sent. By default they stay at the address by which they came, which only they know behind a proxy.</summary>
    public string? PublicAddress { get; init; }

    /// <summary>What players read when the store fails. Of a server elsewhere they need not know more.</summary>
    public (string Title, string Message) StoreNotice { get; init; } = (Texts.MaintenanceTitle, Texts.Maintenance);

    /// <summary>Whether players link themselves with the fan club: one who plays alone has nobody else to do it.</summary>
    public bool LetsPlayersLinkFanClub { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The server's wall clock, cut to the second so that no client's clock runs ahead of it.</summary>
    public DateTime Now
    {
        get
        {
            var now = Clock.GetUtcNow().DateTime + Zone;
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        }
    }

    /// <summary>Fixes the game's random draws. Secrets never come from it.</summary>
    public int? Seed { get; init; }

    /// <summary>
    /// The step of the tutorial at which new players begin, by default its end. At any other the steps before it have
    /// been carried out.
    /// </summary>
    public int FirstStep { get; init; } = Tutorial.Step.TUTORIAL_END;

    public int MinimumAppVersion { get; init; }

    public int UserPolicyVersion { get; init; } = 1;

    public int PrivacyPolicyVersion { get; init; } = 1;

    /// <summary>Master data to use in place of the published file's.</summary>
    public MemoryDatabase? MasterData { get; init; }
}
