using MessagePack;

namespace Server.Storage;

/// <summary>Everything about one player that no other player's request reads.</summary>
[MessagePackObject]
public sealed class PlayerDocument
{
    static readonly WireFormat Format = Wire.With(DocumentResolver.Instance);

    /// <summary>What the client holds a copy of.</summary>
    [Key("state")] public UserData State { get; set; } = new();

    /// <summary>The last day whose change is done.</summary>
    [Key("day")] public string? Day { get; set; }

    [Key("costumes")] public UserCostume[] Costumes { get; set; } = [];
    [Key("presents")] public UserPresent[] Presents { get; set; } = [];
    [Key("last_present_id")] public long LastPresentId { get; set; }
    [Key("play")] public OpenPlay? Play { get; set; }
    [Key("received_star")] public int ReceivedStar { get; set; }
    [Key("login_bonuses")] public LoginBonusProgress[] LoginBonuses { get; set; } = [];

    /// <summary>The dishes cooked at least once.</summary>
    [Key("cooked")] public int[] Cooked { get; set; } = [];

    /// <summary>The special orders begun, and those ended: each opens a story.</summary>
    [Key("special_begun")] public int[] SpecialBegun { get; set; } = [];
    [Key("special_ended")] public int[] SpecialEnded { get; set; } = [];

    [Key("exchanged")] public UserExchangeSummary[] Exchanged { get; set; } = [];
    [Key("bought")] public Purchases[] Bought { get; set; } = [];
    [Key("deliveries")] public Delivery[] Deliveries { get; set; } = [];
    [Key("events")] public EventProgress[] Events { get; set; } = [];
    [Key("event_endless")] public UserEventEndless[] EventEndless { get; set; } = [];
    [Key("fan_club")] public FanClubLink FanClub { get; set; } = new();
    [Key("tutorial")] public TutorialStart? Tutorial { get; set; }

    public static PlayerDocument Read(byte[] bytes) => Format.Read<PlayerDocument>(bytes)!;

    public byte[] Write() => Format.Write(this);
}

/// <summary>What is played. The requests that end a play do not name it.</summary>
[MessagePackObject]
public sealed record OpenPlay
{
    [Key("kind")] public PlayKind Kind { get; set; }
    [Key("event_id")] public int EventId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}

public enum PlayKind
{
    Stage = 1,
    Endless = 2,
    Event = 3,
    Tutorial = 4,
}

/// <summary>The day reached in a campaign of login bonuses.</summary>
[MessagePackObject]
public sealed record LoginBonusProgress
{
    [Key("login_bonus_id")] public int LoginBonusId { get; set; }
    [Key("days")] public int Days { get; set; }
    [Key("last_day")] public string? LastDay { get; set; }
}

/// <summary>How often a product was bought in its period.</summary>
[MessagePackObject]
public sealed record Purchases
{
    [Key("shop_type")] public int ShopType { get; set; }
    [Key("product_id")] public int ProductId { get; set; }
    [Key("period_start")] public string? PeriodStart { get; set; }
    [Key("count")] public int Count { get; set; }
}

/// <summary>A subscription's daily goods: how many days are delivered and how many remain.</summary>
[MessagePackObject]
public sealed record Delivery
{
    [Key("object_id")] public int ObjectId { get; set; }
    [Key("next_day")] public string? NextDay { get; set; }
    [Key("last_day")] public string? LastDay { get; set; }
}

/// <summary>The points ever collected in an event, and the stories they have opened.</summary>
[MessagePackObject]
public sealed record EventProgress
{
    [Key("event_id")] public int EventId { get; set; }
    [Key("point")] public int Point { get; set; }
    [Key("story_ids")] public int[] StoryIds { get; set; } = [];
}

[MessagePackObject]
public sealed record FanClubLink
{
    [Key("cooperate_id")] public string? CooperateId { get; set; }
    [Key("status")] public int Status { get; set; }

    /// <summary>The link has lapsed, and the client has not heard of it yet.</summary>
    [Key("has_lapsed")] public bool HasLapsed { get; set; }
}

/// <summary>How things stood when a step of the tutorial began: a restart plays the step from there.</summary>
[MessagePackObject]
public sealed record TutorialStart
{
    [Key("restaurant")] public UserRestaurant? Restaurant { get; set; }
    [Key("missions")] public UserMission[] Missions { get; set; } = [];
    [Key("cookings")] public UserRestaurantCooking[] Cookings { get; set; } = [];
    [Key("staff")] public UserRestaurantCharacter[] Staff { get; set; } = [];
    [Key("foods")] public UserFood[] Foods { get; set; } = [];
    [Key("items")] public UserItem[] Items { get; set; } = [];
    [Key("stages")] public UserStage[] Stages { get; set; } = [];
    [Key("progress")] public UserStageProgress[] Progress { get; set; } = [];
    [Key("special_begun")] public int[] SpecialBegun { get; set; } = [];
    [Key("special_ended")] public int[] SpecialEnded { get; set; } = [];

    /// <summary>The step's puzzle is won already.</summary>
    [Key("is_puzzle_ended")] public bool IsPuzzleEnded { get; set; }
}
